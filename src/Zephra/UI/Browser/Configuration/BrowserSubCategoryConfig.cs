using Zephra.Assets;

namespace Zephra.UI;

/// <summary>A tab below a category's tab: one list of items.</summary>
public class BrowserSubCategoryConfig : ConfigAsset
{
    public SpriteReference? SubCategoryIcon { get; init; }

    /// <summary>The class name of the <see cref="IBrowserDataProvider"/> that fetches the items.</summary>
    public string DataProviderType { get; init; } = "";

    /// <summary>The translation key of the title.</summary>
    public string LocalizationId { get; init; } = "";
}
