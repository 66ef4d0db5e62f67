using System.Security.Cryptography;
using System.Text;
using Engine.Drawing;
using Zephra.Assets;
using Zephra.Social;

namespace Zephra.Creations;

public static partial class UgcManager
{
    /// <exception cref="ArgumentException">There is no creation, or it has no snapshot.</exception>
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

    /// <summary>Takes a picture from the disk, or downloads and keeps it. The caller owns it; null where it cannot be had.</summary>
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

    /// <summary>Gives <see cref="BuiltInPictures.Placeholder"/> for a picture that cannot be had; nobody may destroy that one.</summary>
    public static Task<Texture> GetUgcSnapshot(string? resourceId, CancellationToken ct) => OrPlaceholder(TryGetUgcSnapshot(resourceId, ct));

    /// <summary>Null, with a warning, where the player's pictures lack that one.</summary>
    public static PgcDownloadingResource? FindAvatarSnapshotResourceUri(PGCDownloadingInfoBase? info, AvatarSnapshotType type)
    {
        var found = FindResource(info, type == AvatarSnapshotType.Face ? FaceSnapshotIdentifier : FullSnapshotIdentifier);
        if (found is null)
            Log.Warning($"Could not find Avatar Snapshot Resource Uri with type {type}");
        return found;
    }

    /// <summary>Decodes a PNG or JPEG file that anybody may have made; null, with a warning, for anything else.</summary>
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

    /// <summary>Makes a texture of raw data while the frames go on. Textures make their smaller copies themselves.</summary>
    public static Task<Texture> LoadImageCompressed(byte[] bytes, int width, int height, TextureFormat format, CancellationToken ct) =>
        Task.Run(() => Texture.FromRawData(bytes, width, height, format), ct);

    /// <summary>Ids come from other players. Their hashes name neither a folder nor each other's files, whatever the machine makes of capitals.</summary>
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
