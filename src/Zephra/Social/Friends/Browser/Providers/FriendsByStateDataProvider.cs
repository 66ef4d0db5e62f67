namespace Zephra.Social;

/// <summary>Those who stand to the player in one way. Blocked players come all at once.</summary>
public abstract class FriendsByStateDataProvider(RelationshipState state) : FriendsBrowserDataProviderBase
{
    protected override async Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct) =>
        new(state.IsBlocked() ? pageId : pageId + 1, await Relationships.GetKnownProfilesWithState(state, PageSize, pageId, ct));
}
