using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A category's tab in a browser, with its subcategory tabs.</summary>
public class BrowserCategoryConfig : ConfigAsset
{
    public SpriteReference? CategoryIcon { get; init; }

    /// <summary>Identifies the category, and tells data providers which kind of items to fetch.</summary>
    public string ContentType { get; init; } = "";

    /// <summary>The translation key of the title.</summary>
    public string LocalizationId { get; init; } = "";

    /// <summary>The name of the template that shows an item.</summary>
    public string ItemGridRendererCatalogName { get; init; } = "";

    public BrowserItemRendererPropertiesConfig? ItemGridRendererProperties { get; init; }

    public bool HideWithOneSubcategory { get; init; } = true;

    public bool AddSearchFeature { get; init; }

    public BrowserSearchConfig? SearchConfig { get; init; }

    public List<BrowserSubCategoryConfig> SubCategories { get; init; } = [];
}
