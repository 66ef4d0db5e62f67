namespace Zephra.Shops;

/// <summary>The settings of a shop's tab.</summary>
[Authored]
public sealed class Category : SubCategory
{
    public SubCategory[] SubCategories { get; set; } = [];
}
