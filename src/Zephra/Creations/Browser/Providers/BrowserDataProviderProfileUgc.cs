namespace Zephra.Creations;

/// <summary>What the player has made whose profile id is the provider's data.</summary>
public sealed class BrowserDataProviderProfileUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData?> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetUserUGCListEdgeRequest(ProviderData as string, ContentType, nextPageId, PageSize).Send(ct);
}
