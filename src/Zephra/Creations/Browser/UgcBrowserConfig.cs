using Zephra.UI;

namespace Zephra.Creations;

public sealed class UgcBrowserConfig : BrowserConfigBase
{
    /// <summary>Whether the browser has a button to make a creation.</summary>
    public bool ShowCreateUgcButton { get; init; } = true;
}
