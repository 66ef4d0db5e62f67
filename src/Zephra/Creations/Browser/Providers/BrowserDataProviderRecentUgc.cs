/*
 * Supplies only the request for the newest creations; the base class keeps the page id and detects
 * the end.
 */
namespace Zephra.Creations;

/// <summary>The newest creations of all players.</summary>
public sealed class BrowserDataProviderRecentUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetRecentUGCListEdgeRequest(ContentType, nextPageId, PageSize).Send(ct);
}
