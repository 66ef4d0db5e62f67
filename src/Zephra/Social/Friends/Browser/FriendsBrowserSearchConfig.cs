using Zephra.UI;

namespace Zephra.Social;

public sealed class FriendsBrowserSearchConfig : BrowserSearchConfig
{
    /// <summary>What <see cref="BrowserSearchConfig.DataProviderType"/> may be.</summary>
    public IReadOnlyList<string> GetDataProviders() => [nameof(FriendBrowserDataProviderSearch)];
}
