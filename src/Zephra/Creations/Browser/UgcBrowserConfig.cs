using Zephra.UI;

namespace Zephra.Creations;

public sealed class UgcBrowserConfig : BrowserConfigBase
{
    /// <summary>Whether players can make a creation of their own from there.</summary>
    public bool ShowCreateUgcButton { get; init; } = true;
}
