using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Finds out about creations for those who show them.</summary>
public static class UgcManager
{
    public const string SnapshotIdentifier = "snapshot";

    /// <summary>Null, with a report, for a creation that the store does not give.</summary>
    public static async Task<PGCDownloadingInfoBase?> GetUgcInfo(string ugcInfoId, CancellationToken ct)
    {
        var info = await Services.UgcService!.GetUgcInfoAsync(ugcInfoId, ct);
        if (info is null)
        {
            ServiceLocator.GetInstance<ILogIt>().LogError(
                "Ugc Data not found or could not parse in to PGCDownloadingInfoBase", $"GetUgcInfo ugcInfoId: '{ugcInfoId}'");
        }

        return info;
    }

    /// <summary>Asks whether a text may be used. Null when there was no answer.</summary>
    public static Task<PreCheckTextResponseData?> PreCheckText(string text, CancellationToken ct) => new PreCheckTextRequest(text).Send(ct);
}
