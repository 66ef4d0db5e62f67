namespace Zephra.Creations;

/// <summary>An avatar as it is uploaded to the store.</summary>
public sealed record AvatarSnapshotCreationData(string? Type, List<PgcUploadingResource>? Resources);
