namespace Zephra.Shops;

/// <summary>A tab of a shop.</summary>
public sealed class Category : SubCategory
{
    public SubCategory[] SubCategories { get; set; } = [];
}
