using Zephra.UI;

namespace Zephra.Shops;

/// <summary>A tab of an open shop, or one of the subcategories below a tab.</summary>
public sealed class ShopCategoryModel : IUpdatableModel
{
    public event Action? ModelUpdated;

    public Action<ShopCategoryModel>? ExecuteOnClick { get; set; }

    public required SubCategory Category { get; init; }

    public required IDataProvider DataProvider { get; init; }

    public List<ShopCategoryModel> SubCategories { get; } = [];

    public bool Selected
    {
        get;
        set
        {
            field = value;
            ModelUpdated?.Invoke();
        }
    }
}
