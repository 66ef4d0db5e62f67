using Zephra.Account;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Creations;

/// <summary>Loads and stores creations. Only their pictures are cached.</summary>
public static partial class UgcManager
{
    public const string SnapshotIdentifier = "snapshot";
    public const string FullSnapshotIdentifier = "full";
    public const string FaceSnapshotIdentifier = "face";
    public const string UGCTypeAvatar = "avatar";
    public const string UGCTypeArtbook = "Artbook";
    public const string UGCTypeMyHome = "MyHome";

    private const string RawDataIdentifier = "rawData";
    private const string PgcIdentifier = "PgcV1";
    private const string TextTypeUGC = "ugc";
    private const string LocationPreCheck = "PreCheck";

    private static UgcService Service => Services.UgcService!;

    /// <summary>Reports an error and gives null if the store does not give the creation.</summary>
    public static async Task<PgcDownloadingInfoAndOrData?> GetUgc(string ugcInfoId, CancellationToken ct)
    {
        if (await GetUgcInfo(ugcInfoId, ct) is not { } info)
        {
            Report.Error("Downloaded UGC Info is null for UGC id " + ugcInfoId);
            return null;
        }

        var data = await GetUgcGenericBinary(info, ct);
        if (data is null)
            Report.Error("Downloaded UGC Data is null for UGC id " + ugcInfoId);
        return new PgcDownloadingInfoAndOrData(info, data);
    }

    /// <summary>Reports an error and gives null if the store does not give the creation.</summary>
    public static async Task<PGCDownloadingInfoBase?> GetUgcInfo(string ugcInfoId, CancellationToken ct)
    {
        var info = await Service.GetUgcInfoAsync(ugcInfoId, ct);
        if (info is null)
            Report.Error("Ugc Data not found or could not parse in to PGCDownloadingInfoBase", $"GetUgcInfo ugcInfoId: '{ugcInfoId}'");
        return info;
    }

    /// <summary>Loads a creation's content. Reports an error and gives null if the file cannot be loaded; throws if the file is not valid.</summary>
    public static async Task<PgcData?> GetUgcGenericBinary(PGCDownloadingInfoBase info, CancellationToken ct)
    {
        if (!TryGetGenericBinaryId(info, out var id))
        {
            Report.Error($"UgcManager::GetUgcGenericBinary - Could not load UGC Binary: {info.Id}. No resource uri of this type found: {PgcIdentifier}");
            return null;
        }

        if (await Service.GetUgcAsync(id, ct) is { } bytes)
            return bytes.BsonConvert<PgcData>();

        Report.Error("Request to load UGC Binary failed: " + info.Id);
        return null;
    }

    public static bool TryGetGenericBinaryId(PGCDownloadingInfoBase info, out string? id)
    {
        var resource = FindResource(info, PgcIdentifier);
        id = resource?.Id;
        return resource is not null;
    }

    public static async Task<byte[]?> GetUgcRawData(UGCItemGraphData? item) =>
        item?.Resources.Find(resource => resource.Type == RawDataIdentifier) is { } raw ? await Service.GetUgcAsync(raw.Id, CancellationToken.None) : null;

    public static async Task<byte[]?> GetUgcRawData(PGCDownloadingInfoBase? info) =>
        FindResource(info, RawDataIdentifier) is { } raw ? await Service.GetUgcAsync(raw.Id, CancellationToken.None) : null;

    public static Task<UGCItemGraphData> GetUGCEdge(string id, CancellationToken ct) => Service.GetUgcEdgeAsync(id, ct);

    /// <summary>Loads the newest data of a creation into its record.</summary>
    /// <returns>Whether the number of reactions has changed.</returns>
    public static async Task<bool> Refresh(UgcInfo creation, CancellationToken ct)
    {
        var reactions = CountReactions();
        var newer = await GetUnlessLoved(() => GetUGCEdge(creation.Id!, ct), CountReactions);
        ct.ThrowIfCancellationRequested();
        if (newer is null)
            return false;

        creation.Update(newer);
        return CountReactions() != reactions;

        int CountReactions() => creation.Reactions.Sum(reaction => reaction.Count);
    }

    /// <summary>
    /// Asks for data with reactions. Gives null if the player has given or taken back a heart meanwhile, which the answer may lack.
    /// </summary>
    public static async Task<T?> GetUnlessLoved<T>(Func<Task<T>> ask, Func<int> countHearts)
        where T : class?
    {
        var hearts = countHearts();
        var answer = await ask();
        return countHearts() == hearts ? answer : null;
    }

    /// <summary>Loads a page of the player's own creations.</summary>
    public static Task<EntriesUGCGraphData> GetUserUgcList(string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        Service.GetUserUgcListAsync(DataModels.Get<UserSession>().Profile?.Id, type, nextPage, pageSize, ct);

    public static Task<EntriesUGCGraphData> GetOtherUserUgcList(string profileId, string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        Service.GetUserUgcListAsync(profileId, type, nextPage, pageSize, ct);

    public static Task<EntriesUGCGraphData> GetRecentUgcList(string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        Service.GetRecentUgcListAsync(type, nextPage, pageSize, ct);

    public static Task<EntriesUGCGraphData> GetTopUgcList(TimeScope timeScope, string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        Service.GetTopUgcListAsync(timeScope, type, nextPage, pageSize, ct);

    public static Task<EntriesUGCGraphData> GetMyFriendsUgcList(string? type, string? nextPage, int pageSize, CancellationToken ct) =>
        Service.GetMyFriendsUgcListAsync(type, nextPage, pageSize, ct);

    public static Task<ReactorsData?> GetReactorsByUgcIdEdgeList(string ugcId, string? after, int first, CancellationToken ct) =>
        Service.GetReactorsByUgcIdEdgeList(ugcId, after, first, ct);

    /// <summary>Asks the text filter whether a text may be used. Gives null if it does not answer.</summary>
    public static Task<PreCheckTextResponseData?> PreCheckText(string text, CancellationToken ct)
    {
        var profile = DataModels.Get<UserSession>().Profile;
        var gameId = GameConfig.Instance.EnvironmentConfig.GameId;
        return Service.PreCheckTextAsync(new PreCheckTextVariables(gameId ?? "", profile?.Id ?? "", profile?.Culture ?? "", "", LocationPreCheck, text, TextTypeUGC), ct);
    }

    private static PgcDownloadingResource? FindResource(PGCDownloadingInfoBase? info, string type) =>
        info?.ResourceUris?.FirstOrDefault(resource => resource.Type == type);
}
