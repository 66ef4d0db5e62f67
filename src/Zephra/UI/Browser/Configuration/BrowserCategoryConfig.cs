using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A tab of the browser, with the tabs below it.</summary>
public class BrowserCategoryConfig : ConfigAsset
{
    public SpriteReference? CategoryIcon { get; init; }

    /// <summary>Tells the category from the others, and the providers what to give.</summary>
    public string ContentType { get; init; } = "";

    /// <summary>The key of the title.</summary>
    public string LocalizationId { get; init; } = "";

    /// <summary>The template of an item.</summary>
    public string ItemGridRendererCatalogName { get; init; } = "";

    public BrowserItemRendererPropertiesConfig? ItemGridRendererProperties { get; init; }

    public bool HideWithOneSubcategory { get; init; } = true;

    public bool AddSearchFeature { get; init; }

    public BrowserSearchConfig? SearchConfig { get; init; }

    public List<BrowserSubCategoryConfig> SubCategories { get; init; } = [];
}
