using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserSearchConfig : BrowserSearchConfig
{
    /// <summary>The allowed values of <see cref="BrowserSearchConfig.DataProviderType"/>.</summary>
    public IReadOnlyList<string> GetDataProviders() => [nameof(FriendBrowserDataProviderSearch)];
}
