namespace Zephra.Creations;

/// <summary>An avatar on its way to the store.</summary>
public sealed record AvatarSnapshotCreationData(string? Type, List<PgcUploadingResource>? Resources);
