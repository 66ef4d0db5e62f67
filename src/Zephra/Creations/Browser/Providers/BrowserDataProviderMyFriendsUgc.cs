/*
 * Asks for one page of the friends' creations; the base class does the paging and finds the end.
 */
namespace Zephra.Creations;

/// <summary>The creations of the player's friends.</summary>
public sealed class BrowserDataProviderMyFriendsUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetMyFriendsUgcListEdgeRequest(ContentType, nextPageId, PageSize).Send(ct);
}
