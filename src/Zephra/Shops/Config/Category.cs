namespace Zephra.Shops;

/// <summary>A tab of a shop.</summary>
[Authored]
public sealed class Category : SubCategory
{
    public SubCategory[] SubCategories { get; set; } = [];
}
