/*
 * Lists the data providers that a list in the friends browser can name.
 */
using Zephra.UI;

namespace Zephra.Social;

/// <summary>
/// The names come from nameof, so they follow a renamed class, but configurations that store the
/// old name do not. A subclass can override the choice.
/// </summary>
public class FriendsBrowserSubCategoryConfig : BrowserSubCategoryConfig
{
    /// <summary>The allowed values of <see cref="BrowserSubCategoryConfig.DataProviderType"/>.</summary>
    public virtual IReadOnlyList<string> GetDataProviders() =>
    [
        nameof(FriendBrowserDataProviderMyFriends),
        nameof(FriendBrowserDataProviderWaitingForOther),
        nameof(FriendBrowserDataProviderWaitingForOwn),
        nameof(FriendBrowserDataProviderBlockedByOther),
        nameof(FriendBrowserDataProviderBlockedBySelf),
    ];
}
