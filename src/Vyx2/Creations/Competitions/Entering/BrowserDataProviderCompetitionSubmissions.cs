using Zephra.Creations;

namespace Vyx2.Creations;

/// <summary>Lists all entries of one competition, whose id is given as the provider's data.</summary>
public sealed class BrowserDataProviderCompetitionSubmissions : BrowserDataProviderUgcBase
{
    protected override async Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        await new GetCompetitionSubmissionsEdgeRequest(ProviderData as string, ContentType, nextPageId).Send(ct);
}
