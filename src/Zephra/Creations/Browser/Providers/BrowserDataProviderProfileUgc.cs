namespace Zephra.Creations;

/// <summary>The creations of the player whose profile id is given as the provider's data.</summary>
public sealed class BrowserDataProviderProfileUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetUserUGCListEdgeRequest(ProviderData as string, ContentType, nextPageId, PageSize).Send(ct);
}
