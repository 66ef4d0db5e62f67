using Engine.Drawing;
using Zephra.Assets;
using Zephra.Creations;
using Zephra.Net;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>
/// The last portraits of those who have played on this machine. The list of players shows them before anybody has signed in, also without a line, so that a
/// child who can't read finds itself.
/// </summary>
public static class KeptPortrait
{
    private const string Record = "portrait";

    /// <summary>Gives null if the player has no portrait here.</summary>
    public static IAssetLoader<Texture>? Load(string? loginId) => App.Settings.GetText(SourceOf(loginId)) is { Length: > 0 } source
        ? Managers.AssetManager.LoadRawTexture(() => Task.FromResult(Managers.LocalStorageManager.LoadByLogin(loginId, Record)), $"{Record}_{source}")
        : null;

    /// <summary>Keeps a player's present portrait, unless it is the one that is kept already.</summary>
    public static async Task Keep(string? loginId, string? source, CancellationToken token)
    {
        if (string.IsNullOrEmpty(loginId) || source is null or "" or AvatarSnapshot.SNAPSHOT_NOT_AVAILABLE || source == App.Settings.GetText(SourceOf(loginId)))
            return;

        if (await Services.UgcService!.GetUgcAsync(source, token) is not { } picture || token.IsCancellationRequested)
            return;

        Managers.LocalStorageManager.SaveForLogin(picture, Record, loginId);
        App.Settings.Set(SourceOf(loginId), source);
    }

    public static void Forget(string? loginId)
    {
        if (!App.Settings.Has(SourceOf(loginId)))
            return;

        App.Settings.Delete(SourceOf(loginId));
        Managers.LocalStorageManager.DeleteByLogin(loginId, Record);
    }

    private static string SourceOf(string? loginId) => $"portrait_{loginId}";
}
