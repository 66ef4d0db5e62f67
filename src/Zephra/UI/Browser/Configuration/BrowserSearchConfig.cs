namespace Zephra.UI;

/// <summary>Where the results of a search come from.</summary>
public class BrowserSearchConfig : ConfigAsset
{
    /// <summary>The class of the <see cref="IBrowserDataProvider"/>, which gets the text.</summary>
    public string DataProviderType { get; init; } = "";
}
