/*
 * Lists by class name the data providers for this game's friends browser, which cover friends,
 * waiting requests, blocks and best-friend requests.
 */
using Zephra.Social;

namespace Vyx2.Social;

public sealed class ClientFriendsBrowserSubCategoryConfig : FriendsBrowserSubCategoryConfig
{
    /// <summary>
    /// The strings come from nameof, so they follow when a provider class is renamed.
    /// </summary>
    public override IReadOnlyList<string> GetDataProviders() =>
    [
        nameof(FriendBrowserDataProviderMyFriends),
        nameof(FriendBrowserDataProviderMyOnlineFriends),
        nameof(FriendBrowserDataProviderWaitingForOther),
        nameof(FriendBrowserDataProviderWaitingForOwn),
        nameof(FriendBrowserDataProviderBlockedByOther),
        nameof(FriendBrowserDataProviderBlockedBySelf),
        nameof(FriendBrowserDataProviderBffWaitingForOwn),
        nameof(FriendBrowserDataProviderBffWaitingForOthers),
    ];
}
