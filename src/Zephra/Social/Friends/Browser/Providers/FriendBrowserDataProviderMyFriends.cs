namespace Zephra.Social;

/// <summary>Lists all friends. On each page, those who are online come first.</summary>
public sealed class FriendBrowserDataProviderMyFriends : FriendsBrowserDataProviderBase
{
    protected override async Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct) =>
        new(pageId + 1, [.. (await Relationships.GetKnownProfilesWithState(RelationshipState.Approved, PageSize, pageId, ct)).OrderByDescending(friend => friend.IsOnline)]);
}
