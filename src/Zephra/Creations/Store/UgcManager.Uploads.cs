/*
 * Packs creations and avatars into lists of uploading resources and passes them to Service, which
 * sends them. Structured content is wrapped in a PgcData and serialized to BSON by RecordOf, while
 * raw bytes go in unwrapped. Pictures are encoded to PNG or JPEG and follow the content in the
 * list. The uploads are started with CancellationToken.None, so callers cannot cancel them.
 */
using Engine.Drawing;

namespace Zephra.Creations;

public static partial class UgcManager
{
    /// <param name="participants">The profile ids of the players in the creation; null stands for the owner alone.</param>
    /// <param name="snapshotType">"png" or "jpg"; with anything else no picture is sent.</param>
    public static Task<UgcItem> WriteUgc(
        int version, string?[]? textsArray, byte[] binaryData, string profileId, string type, Texture? snapshot, string? title, string? privacy,
        string[]? participants, string snapshotType)
    {
        var (resources, defaultSnapshot) = UGCPreparation(version, textsArray, binaryData, snapshot, snapshotType);
        return Service.CreateUgcAsync(profileId, type, title, privacy, participants ?? [profileId], defaultSnapshot, resources, CancellationToken.None);
    }

    /// <summary>
    /// Sends the content and picture anew under an existing id. No type is passed, since an update
    /// does not change it. Null participants again stand for the owner alone.
    /// </summary>
    public static Task<UgcItem> UpdateUgc(
        string ugcGuid, int version, string?[]? textsArray, byte[] binaryData, string profileId, Texture? snapshot, string? title, string? privacy,
        string[]? participants, string snapshotType)
    {
        var (resources, defaultSnapshot) = UGCPreparation(version, textsArray, binaryData, snapshot, snapshotType);
        return Service.UpdateUgcAsync(ugcGuid, profileId, title, privacy, participants ?? [profileId], defaultSnapshot, resources, CancellationToken.None);
    }

    /// <summary>Stores the bytes as they are, without a <see cref="PgcData"/> around them.</summary>
    public static Task<UgcItem> WriteUgc(
        byte[] binaryData, string userId, Texture? texture, string type, string? title, string? publicity, string[]? participants, string snapshotType)
    {
        // The identifier marks the file as raw, so that it is not taken for a PgcData record.
        List<PgcUploadingResource> resources = [new(binaryData, "", RawDataIdentifier)];
        AddSnapshot(resources, texture!, snapshotType);
        return Service.CreateUgcAsync(userId, type, title, publicity, participants ?? [userId], SnapshotIdentifier, resources, CancellationToken.None);
    }

    /// <summary>Does nothing: an item only describes a creation and has no content to send.</summary>
    public static Task<UgcItem?> WriteUgc(UgcItem item) => Task.FromResult<UgcItem?>(null);

    /// <summary>Stores an avatar, or replaces the one with the id if an id is given. Gives null if the store refuses it.</summary>
    public static Task<UgcItem?> WriteAvatarSnapshots(
        string? ugcId, int version, string?[]? textsArray, byte[] binaryData, string profileId, string type, Texture? faceSnapshot, Texture? fullSnapshot,
        string[]? participants, string resourceType)
    {
        List<PgcUploadingResource> resources = [RecordOf(version, textsArray, binaryData)];
        // Both pictures are needed: if either is missing or destroyed, neither is sent and only
        // the content is stored.
        if (faceSnapshot.IsAlive() && fullSnapshot.IsAlive())
        {
            // Unlike AddSnapshot, this keeps the entry when the format is unknown: "gif" gives a
            // face resource with no bytes.
            resources.Add(new(Encode(faceSnapshot, resourceType) ?? [], resourceType, FaceSnapshotIdentifier));
            resources.Add(new(Encode(fullSnapshot, resourceType) ?? [], resourceType, FullSnapshotIdentifier));
        }

        // An empty id counts as no id and creates a new avatar.
        return string.IsNullOrEmpty(ugcId)
            ? Service.CreateAvatarSnapshotAsync(profileId, type, resources, CancellationToken.None)
            : Service.UpdateAvatarSnapshotAsync(ugcId, profileId, type, resources, CancellationToken.None);
    }

    /// <summary>
    /// Builds the file list and names the picture type to show by default. Without a live snapshot
    /// the list holds just the content record and the type is empty.
    /// </summary>
    private static (List<PgcUploadingResource> Resources, string DefaultSnapshotType) UGCPreparation(
        int version, string?[]? texts, byte[] content, Texture? snapshot, string snapshotType)
    {
        List<PgcUploadingResource> resources = [RecordOf(version, texts, content)];
        if (!snapshot.IsAlive())
            return (resources, "");

        AddSnapshot(resources, snapshot, snapshotType);
        return (resources, SnapshotIdentifier);
    }

    /// <summary>
    /// PgcIdentifier is written twice: inside the record as its data type, and outside as the
    /// resource type by which the file can be found in the list.
    /// </summary>
    private static PgcUploadingResource RecordOf(int version, string?[]? texts, byte[] content) =>
        new(new PgcData { Content = content, InternalDataType = PgcIdentifier, Texts = texts, Version = version }.ToBson(), "", PgcIdentifier);

    /// <summary>
    /// Adds nothing if the format is unknown, so the list may come back unchanged.
    /// </summary>
    private static void AddSnapshot(List<PgcUploadingResource> resources, Texture picture, string extension)
    {
        if (Encode(picture, extension) is { } file)
            resources.Add(new(file, extension, SnapshotIdentifier));
    }

    /// <summary>
    /// The match is exact: "PNG" or ".png" gives null, just as "gif" does.
    /// </summary>
    private static byte[]? Encode(Texture picture, string extension) => extension switch
    {
        "png" => picture.EncodePng(),
        "jpg" => picture.EncodeJpeg(),
        _ => null,
    };
}
