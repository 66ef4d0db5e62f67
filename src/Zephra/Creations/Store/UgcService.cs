using Zephra.Net;
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>The client of the services that keep creations. What may give null does so when the store refuses; what may not throws.</summary>
public sealed class UgcService : ServiceBase
{
    public Task<UgcItem> CreateUgcAsync(
        string profileId, string? type, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource> data, CancellationToken ct) =>
        Store(new CreateUGCRequest(profileId, type, title, privacyStatus, participantIds, defaultSnapshotResourceType, data), ct);

    /// <param name="ugcGuid">The creation's id.</param>
    /// <param name="profileId">The profile id of its owner.</param>
    /// <param name="title">The new title.</param>
    /// <param name="privacyStatus">The new <see cref="PrivacyStatus"/>: who may see the creation.</param>
    /// <param name="participantIds">The profile ids of the players in the creation.</param>
    /// <param name="defaultSnapshotResourceType">The type of the file that is shown as the creation's picture.</param>
    /// <param name="data">The new files; null keeps the present ones.</param>
    /// <param name="ct">Ends the wait for an answer.</param>
    public Task<UgcItem> UpdateUgcAsync(
        string ugcGuid, string profileId, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource>? data, CancellationToken ct) =>
        Store(new UpdateUGCRequest(ugcGuid, profileId, title, privacyStatus, participantIds, defaultSnapshotResourceType, data), ct);

    public async Task<bool> DeleteUgcAsync(string profileId, string itemId, CancellationToken ct)
    {
        var isDeleted = await new DeleteUgcRequest(profileId, itemId).TrySend(ct);
        if (isDeleted)
            UgcRecords.MarkDeleted(itemId);
        return isDeleted;
    }

    public Task<UgcItem?> CreateAvatarSnapshotAsync(string profileId, string? type, List<PgcUploadingResource> resources, CancellationToken ct) =>
        new StoreAvatarSnapshotRequest(profileId, type, resources).TrySend(ct);

    public Task<UgcItem?> UpdateAvatarSnapshotAsync(string ugcId, string profileId, string? type, List<PgcUploadingResource> resources, CancellationToken ct) =>
        new UpdateAvatarSnapshotRequest(ugcId, profileId, type, resources).TrySend(ct);

    /// <summary>Gives the store's description of a creation.</summary>
    public Task<PGCDownloadingInfoBase?> GetUgcInfoAsync(string itemId, CancellationToken ct) => new GetUGCInfoRequest(itemId).TrySend(ct);

    public Task<UGCItemFederationGraphData?> GetUgcInfoFederationAsync(string ugcId, CancellationToken ct) => new GetUGCInfoFederationRequest(ugcId).TrySend(ct);

    /// <summary>Gives the bytes of a creation's file, or null if it cannot be loaded.</summary>
    public Task<byte[]?> GetUgcAsync(string? id, CancellationToken ct) => new GetUGCRequest(id).TrySend(ct);

    public Task<UGCItemGraphData> GetUgcEdgeAsync(string id, CancellationToken ct) => new GetUGCByIdEdgeRequest(id).Send(ct);

    public Task<EntriesUGCGraphData> GetUserUgcListAsync(string? profileId, string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        new GetUserUGCListEdgeRequest(profileId, type, nextPage, pageSize).Send(ct);

    public Task<EntriesUGCGraphData> GetRecentUgcListAsync(string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        new GetRecentUGCListEdgeRequest(type, nextPage, pageSize).Send(ct);

    public Task<EntriesUGCGraphData> GetTopUgcListAsync(TimeScope timeScope, string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        new GetTopUGCListEdgeRequest(timeScope, type, nextPage, pageSize).Send(ct);

    public Task<EntriesUGCGraphData> GetMyFriendsUgcListAsync(string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        new GetMyFriendsUgcListEdgeRequest(type, nextPage, pageSize).Send(ct);

    public Task<ReactorsData?> GetReactorsByUgcIdEdgeList(string ugcId, string? after, int first, CancellationToken ct) =>
        new GetUgcReactorsEdgeRequest(ugcId, after, first).TrySend(ct);

    public Task<PreCheckTextResponseData?> PreCheckTextAsync(PreCheckTextVariables variables, CancellationToken ct) => new PreCheckTextRequest(variables).TrySend(ct);

    /// <summary>Gives the limit for one type. A type without one may be left out of the answer.</summary>
    public async Task<UGCDailyLimitsData> GetDailyLimitsAsync(string profileId, string type, CancellationToken ct) =>
        (await GetDailyLimitsAsync(profileId, [type], ct)).FirstOrDefault() ?? new() { Limit = -1 };

    public Task<UGCDailyLimitsData[]> GetDailyLimitsAsync(string profileId, string[] ugcTypes, CancellationToken ct) =>
        new GetUGCDailyLimitsRequest(profileId, ugcTypes).Send(ct);

    private static async Task<UgcItem> Store(SaveUGCRequest request, CancellationToken ct)
    {
        var stored = await request.Send(ct);
        UgcRecords.TakeOver(stored);
        return stored;
    }
}
