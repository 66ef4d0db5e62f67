/*
 * Differs from the weekly list only in the time scope, ALL_TIME, that it sends with each page
 * request.
 */
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>The best-loved creations of all time.</summary>
public sealed class BrowserDataProviderTopUgcAllTime : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetTopUGCListEdgeRequest(TimeScope.ALL_TIME, ContentType, nextPageId, PageSize).Send(ct);
}
