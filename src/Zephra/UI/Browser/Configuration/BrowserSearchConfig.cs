namespace Zephra.UI;

/// <summary>Where the results of a search come from.</summary>
public class BrowserSearchConfig : ConfigAsset
{
    /// <summary>The class name of the <see cref="IBrowserDataProvider"/> that receives the search text.</summary>
    public string DataProviderType { get; init; } = "";
}
