namespace Zephra.UI;

/// <summary>The settings with which a feature opens a browser.</summary>
public interface IBrowserContext
{
    BrowserConfigBase? Config { get; }

    /// <summary>The content type of the category to begin with; empty for the first one.</summary>
    string SelectedCategory { get; }

    /// <summary>The data provider of the subcategory to begin with; empty for the first one.</summary>
    string SelectedSubcategory { get; }

    /// <summary>Further input for the data providers, such as the player whose things are shown.</summary>
    object? ProviderData { get; }

    /// <summary>The browser's name in reports.</summary>
    string BrowserType { get; }
}
