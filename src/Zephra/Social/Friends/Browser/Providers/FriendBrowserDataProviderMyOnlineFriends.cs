/*
 * Lists the friends who are online, from pages that the relationship manager returns without
 * waiting.
 */
namespace Zephra.Social;

public sealed class FriendBrowserDataProviderMyOnlineFriends : FriendsBrowserDataProviderBase
{
    protected override Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct) =>
        Task.FromResult(new FriendsBrowserData(pageId + 1, Relationships.GetOnlineFriendsListByPage(pageId, PageSize)));
}
