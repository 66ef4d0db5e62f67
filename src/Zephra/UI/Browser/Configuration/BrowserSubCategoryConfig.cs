using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A tab below a category's tab: one list of items.</summary>
public class BrowserSubCategoryConfig : ConfigAsset
{
    public SpriteReference? SubCategoryIcon { get; init; }

    /// <summary>The class of the <see cref="IBrowserDataProvider"/>.</summary>
    public string DataProviderType { get; init; } = "";

    /// <summary>The key of the title.</summary>
    public string LocalizationId { get; init; } = "";
}
