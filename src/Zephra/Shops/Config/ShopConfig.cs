using Zephra.UI;

namespace Zephra.Shops;

/// <summary>What a shop offers and how its screen looks. Code finds it by the name of its file.</summary>
public sealed class ShopConfig : ConfigAsset
{
    /// <summary>Gives this shop all settings of another one. It stands first in a file, before those that differ.</summary>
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

    /// <summary>Needed by every shop that sells.</summary>
    public BasketConfig? BasketConfig { get; set; }

    public ScrollType Direction { get; set; }

    public int ColumnsAmount { get; set; }

    /// <summary>How many there are while the window is higher than wide; 0 for as many.</summary>
    public int UprightColumnsAmount { get; set; }

    public int RowsAmount { get; set; }

    public float TopScrollSpeed { get; set; } = 30f;

    public float Deceleration { get; set; } = 0.5f;

    public IntVector2 InternalPadding { get; set; }

    public IntVector2 ExternalPadding { get; set; }

    public bool ConstantSizeRenderers { get; set; } = true;

    /// <summary>The layout of the screen. Without one the standard layout is used, and the four ids below are not read.</summary>
    public string LoadableId { get; set; } = "";

    public string CategoryListId { get; set; } = "";

    public string SubCategoryListId { get; set; } = "";

    public string ShopItemListId { get; set; } = "";

    public string SubCategoryContainerId { get; set; } = "";

    /// <summary>0 keeps that of the <see cref="ShopModel"/>.</summary>
    public int PageSize { get; set; }

    public bool ReloadShopAfterPurchasingItem { get; set; } = true;

    public Category[] Categories { get; set; } = [];

    /// <summary>Whether a tab with less than a row of things shows the element "More" of the layout.</summary>
    public bool HintsAtMore { get; set; }

    public bool ShowSpecialCurrencyBar { get; set; }

    /// <summary>The names of the classes that choose the cells of the grid, the tabs and the buttons of the subcategories.</summary>
    public string RendererFactory { get; set; } = "";

    public string CategoryFactory { get; set; } = "";

    public string SubCategoryFactory { get; set; } = "";

    /// <summary>Reports what is missing.</summary>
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
