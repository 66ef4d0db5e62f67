namespace Zephra.Creations;

/// <summary>What the player's friends have made.</summary>
public sealed class BrowserDataProviderMyFriendsUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData?> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetMyFriendsUgcListEdgeRequest(ContentType, nextPageId, PageSize).Send(ct);
}
