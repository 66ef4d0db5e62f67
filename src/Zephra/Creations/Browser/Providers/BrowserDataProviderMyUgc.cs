/*
 * Reads the profile id from the session at each request, so a later page uses whoever is signed in
 * then.
 */
using Zephra.Account;

namespace Zephra.Creations;

/// <summary>The player's own creations.</summary>
public sealed class BrowserDataProviderMyUgc : BrowserDataProviderUgcBase
{
    protected override Task<EntriesUGCGraphData> GetRequest(string? nextPageId, CancellationToken ct) =>
        new GetUserUGCListEdgeRequest(DataModels.Get<UserSession>().Profile?.Id, ContentType, nextPageId, PageSize).Send(ct);
}
