namespace Zephra.Social;

/// <summary>Lists the players with a certain relationship to this one. Blocked players are all on the first page.</summary>
public abstract class FriendsByStateDataProvider(RelationshipState state) : FriendsBrowserDataProviderBase
{
    protected override async Task<FriendsBrowserData> GetRequest(int pageId, CancellationToken ct) =>
        new(state.IsBlocked() ? pageId : pageId + 1, await Relationships.GetKnownProfilesWithState(state, PageSize, pageId, ct));
}
