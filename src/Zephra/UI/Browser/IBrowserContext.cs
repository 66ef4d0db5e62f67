namespace Zephra.UI;

/// <summary>What a feature opens a browser with.</summary>
public interface IBrowserContext
{
    BrowserConfigBase? Config { get; }

    /// <summary>The content type of the category to begin with; empty for the first one.</summary>
    string SelectedCategory { get; }

    /// <summary>The data provider of the subcategory to begin with; empty for the first one.</summary>
    string SelectedSubcategory { get; }

    /// <summary>What the providers need besides, such as the player whose things are shown.</summary>
    object? ProviderData { get; }

    /// <summary>The browser's name in reports.</summary>
    string BrowserType { get; }
}
