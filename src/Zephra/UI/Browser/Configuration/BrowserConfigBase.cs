namespace Zephra.UI;

/// <summary>Everything that a category browser shows besides its items.</summary>
public class BrowserConfigBase : ConfigAsset
{
    public BrowserScrollPropertiesConfig? ScrollPropertiesConfig { get; init; }

    /// <summary>The template of a category's tab.</summary>
    public string CategoryRendererCatalogName { get; init; } = "";

    public BrowserCategoryPropertiesConfig? CategoryPropertiesConfig { get; init; }

    /// <summary>The template of a subcategory's tab.</summary>
    public string SubCategoryRendererCatalogName { get; init; } = "";

    public BrowserSubcategoryPropertiesConfig? SubcategoryPropertiesConfig { get; init; }

    /// <summary>The categories to choose from; there must be at least one.</summary>
    public List<BrowserCategoryConfig> Categories { get; init; } = [];
}
