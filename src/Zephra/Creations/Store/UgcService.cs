using Zephra.Net;

namespace Zephra.Creations;

/// <summary>The client of the services that keep what players have made.</summary>
public sealed class UgcService : ServiceBase
{
    /// <summary>Gives the bytes of a creation's file; null where it cannot be had.</summary>
    public Task<byte[]?> GetUgcAsync(string id, CancellationToken ct) => new GetUGCRequest(id).Send(ct);

    /// <summary>Gives what the store says of a creation.</summary>
    public Task<PGCDownloadingInfoBase?> GetUgcInfoAsync(string itemId, CancellationToken ct) => new GetUGCInfoRequest(itemId).Send(ct);
}
