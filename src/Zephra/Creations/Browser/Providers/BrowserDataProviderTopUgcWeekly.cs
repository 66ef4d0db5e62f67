using Zephra.Social;

namespace Zephra.Creations;

/// <summary>The best-loved creations of the last seven days.</summary>
public sealed class BrowserDataProviderTopUgcWeekly : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetTopUGCListEdgeRequest(TimeScope.WEEKLY, ContentType, nextPageId, PageSize).Send(ct);
}
