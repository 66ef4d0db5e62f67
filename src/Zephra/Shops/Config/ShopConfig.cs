using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The settings of a shop and its screen. Code finds them by the name of their file.</summary>
public sealed class ShopConfig : ConfigAsset
{
    /// <summary>Copies all settings of another shop to this one. Must stand first in the file, before the settings that differ.</summary>
    public ShopConfig? BasedOn
    {
        get;
        set
        {
            field = value;
            if (value is null)
                return;

            foreach (var setting in typeof(ShopConfig).GetProperties().Where(property => property.DeclaringType == typeof(ShopConfig) && property.Name != nameof(BasedOn)))
                setting.SetValue(this, setting.GetValue(value));
        }
    }

    /// <summary>The basket's settings; required in every shop that sells something.</summary>
    public BasketConfig? BasketConfig { get; set; }

    public ScrollType Direction { get; set; }

    public int ColumnsAmount { get; set; }

    /// <summary>The number of columns while the window is higher than wide; 0 uses <see cref="ColumnsAmount"/>.</summary>
    public int UprightColumnsAmount { get; set; }

    public int RowsAmount { get; set; }

    public float TopScrollSpeed { get; set; } = 30f;

    public float Deceleration { get; set; } = 0.5f;

    public IntVector2 InternalPadding { get; set; }

    public IntVector2 ExternalPadding { get; set; }

    public bool ConstantSizeRenderers { get; set; } = true;

    /// <summary>The layout of the screen. If empty, the default layout is used and the four element ids below are ignored.</summary>
    public string LoadableId { get; set; } = "";

    public string CategoryListId { get; set; } = "";

    public string SubCategoryListId { get; set; } = "";

    public string ShopItemListId { get; set; } = "";

    public string SubCategoryContainerId { get; set; } = "";

    /// <summary>The number of items per page; 0 keeps the page size of the <see cref="ShopModel"/>.</summary>
    public int PageSize { get; set; }

    public bool ReloadShopAfterPurchasingItem { get; set; } = true;

    public Category[] Categories { get; set; } = [];

    /// <summary>The <see cref="SubCategory.EmptyText"/> of all tabs that have none of their own.</summary>
    public string EmptyText { get; set; } = "";

    /// <summary>Whether to show the layout's element "More" in tabs that fill at most one row.</summary>
    public bool HintsAtMore { get; set; }

    public bool ShowSpecialCurrencyBar { get; set; }

    /// <summary>The name of the class that chooses the grid's cell types. The next two do the same for tabs and subcategories.</summary>
    public string RendererFactory { get; set; } = "";

    public string CategoryFactory { get; set; } = "";

    public string SubCategoryFactory { get; set; } = "";

    /// <summary>Whether all required settings are there; reports the first one that is missing.</summary>
    public static bool ShopConfigValidation([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] ShopConfig? shopConfig)
    {
        var fault = shopConfig switch
        {
            null => "ShopConfig is null",
            { RendererFactory: null or "" } => $"RendererFactory in {shopConfig.Name} undefined",
            { Categories: null or [] } => $"Categories in {shopConfig.Name} is empty",
            _ => null,
        };
        if (fault is not null)
            Report.Error("A shop is not configured well: " + fault);
        return fault is null;
    }

    public int ColumnsOf(SubCategory? entry)
    {
        var columns = Overridden(entry?.ColumnsOverride, ColumnsAmount);
        return UprightColumnsAmount > 0 && App.Screen.Height > App.Screen.Width ? columns * UprightColumnsAmount / ColumnsAmount : columns;
    }

    public int RowsOf(SubCategory? entry) => Overridden(entry?.RowsOverride, RowsAmount);

    private static int Overridden(string? text, int otherwise) => int.TryParse(text, out var count) && count >= 0 ? count : otherwise;
}
