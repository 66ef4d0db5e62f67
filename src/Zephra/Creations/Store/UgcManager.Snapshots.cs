using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Social;

namespace Zephra.Creations;

public static partial class UgcManager
{
    /// <exception cref="ArgumentException">The creation is null or has no snapshot.</exception>
    public static async Task<Texture?> TryGetUgcSnapshot(PGCDownloadingInfoBase? info, CancellationToken ct)
    {
        if (info is null)
        {
            Report.Error("Tried to get UGC snapshot from null");
            throw new ArgumentNullException(nameof(info), "UgcManager.TryGetUgcSnapshot() was invoked with null");
        }

        if (FindResource(info, SnapshotIdentifier) is { } snapshot)
            return await TryGetUgcSnapshot(snapshot.Id, ct);

        var types = string.Join(", ", (info.ResourceUris ?? []).Select(resource => resource.Type));
        Report.Error("UgcManager.TryGetUgcSnapshot() was invoked with no matching ResourceUris", $"Ugc id: '{info.Id}'. Resource types: '{types}'");
        throw new ArgumentException("PGCDownloadingInfoBase was invalid. See log 'UgcManager.TryGetUgcSnapshot()' for more info");
    }

    public static Task<Texture?> TryGetUgcSnapshot(UgcInfo? info, CancellationToken ct) => TryGetFirstPicture(info?.Resources, ct);

    public static Task<Texture?> TryGetUgcSnapshot(UGCItemGraphData? item, CancellationToken ct) => TryGetFirstPicture(item?.Resources, ct);

    /// <summary>
    /// Loads a picture from the cache, or downloads and caches it. Gives null if that fails. The caller has to destroy the texture.
    /// </summary>
    public static async Task<Texture?> TryGetUgcSnapshot(string? resourceId, CancellationToken ct)
    {
        var name = GetLocalSnapshotPath(resourceId ?? "");
        Texture? picture;
        try
        {
            picture = await TextureCache.LoadTexture(name, ct) ?? await LoadImageFromService(resourceId, name, ct);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Log.Exception(e);
            return null;
        }

        if (ct.IsCancellationRequested)
            picture?.Destroy();
        ct.ThrowIfCancellationRequested();
        return picture;
    }

    public static Task<Texture> GetUgcSnapshot(PGCDownloadingInfoBase? info, CancellationToken ct) => OrPlaceholder(TryGetUgcSnapshot(info, ct));

    public static Task<Texture> GetUgcSnapshot(UgcInfo? info, CancellationToken ct) => OrPlaceholder(TryGetUgcSnapshot(info, ct));

    public static Task<Texture> GetUgcSnapshot(UGCItemGraphData? item, CancellationToken ct) => OrPlaceholder(TryGetUgcSnapshot(item, ct));

    /// <summary>Gives <see cref="BuiltInPictures.Placeholder"/> if the picture cannot be loaded. The placeholder must never be destroyed.</summary>
    public static Task<Texture> GetUgcSnapshot(string? resourceId, CancellationToken ct) => OrPlaceholder(TryGetUgcSnapshot(resourceId, ct));

    /// <summary>Gives null and logs a warning if the avatar has no picture of that type.</summary>
    public static PgcDownloadingResource? FindAvatarSnapshotResourceUri(PGCDownloadingInfoBase? info, AvatarSnapshotType type)
    {
        var found = FindResource(info, type == AvatarSnapshotType.Face ? FaceSnapshotIdentifier : FullSnapshotIdentifier);
        if (found is null)
            Log.Warning($"Could not find Avatar Snapshot Resource Uri with type {type}");
        return found;
    }

    /// <summary>Decodes a PNG or JPEG file from an untrusted source. Gives null and logs a warning for anything else.</summary>
    public static Texture? LoadImage(byte[] bytes)
    {
        try
        {
            return Texture.DecodeOfStranger(bytes, SnapshotIdentifier);
        }
        catch (InvalidDataException e)
        {
            Log.Warning(e.Message);
            return null;
        }
    }

    /// <summary>Creates a texture from raw pixels on another thread.</summary>
    public static Task<Texture> LoadImageCompressed(byte[] bytes, int width, int height, TextureFormat format, CancellationToken ct) =>
        Task.Run(() => Texture.FromRawData(bytes, width, height, format), ct);

    /// <summary>
    /// Gives a picture's name in the cache. Ids come from other players, so they are hashed: a hash names no folder, and ids that
    /// differ only in capitals get different files on every system.
    /// </summary>
    internal static string GetLocalSnapshotPath(string resourceId) => "snapshot_" + Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(resourceId)));

    private static async Task<Texture?> TryGetFirstPicture(List<ResourceGraphData>? resources, CancellationToken ct) =>
        resources?.Find(resource => resource.Type is SnapshotIdentifier or FullSnapshotIdentifier) is { } picture ? await TryGetUgcSnapshot(picture.Id, ct) : null;

    private static async Task<Texture> OrPlaceholder(Task<Texture?> picture) => (await picture).OrNull() ?? BuiltInPictures.Placeholder;

    private static async Task<Texture?> LoadImageFromService(string? resourceId, string name, CancellationToken ct)
    {
        var file = await Service.GetUgcAsync(resourceId, ct);
        if (file is [])
            Report.Error("No bytes loaded for UGC Snapshot at resource URL: " + resourceId);
        if (file is null or [])
            return null;

        var (picture, pixels) = await RawTextureProvider.Decode(file, name);
        await TextureCache.SaveTexture(name, picture, pixels, CancellationToken.None);
        return picture;
    }
}
