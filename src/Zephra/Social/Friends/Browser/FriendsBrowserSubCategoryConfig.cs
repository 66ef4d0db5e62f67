using Zephra.UI;

namespace Zephra.Social;

public class FriendsBrowserSubCategoryConfig : BrowserSubCategoryConfig
{
    /// <summary>What <see cref="BrowserSubCategoryConfig.DataProviderType"/> may be.</summary>
    public virtual IReadOnlyList<string> GetDataProviders() =>
    [
        nameof(FriendBrowserDataProviderMyFriends),
        nameof(FriendBrowserDataProviderWaitingForOther),
        nameof(FriendBrowserDataProviderWaitingForOwn),
        nameof(FriendBrowserDataProviderBlockedByOther),
        nameof(FriendBrowserDataProviderBlockedBySelf),
    ];
}
