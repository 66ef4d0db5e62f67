/*
 * Lets the base constructor sign the body, then replaces its POST address with a PUT to the
 * avatar's id.
 */
namespace Zephra.Creations;

public sealed class UpdateAvatarSnapshotRequest : StoreAvatarSnapshotRequest
{
    public UpdateAvatarSnapshotRequest(string ugcId, string profileId, string? type, List<PgcUploadingResource>? resources)
        : base(profileId, type, resources) => SetAddress("PUT", profileId, "avatars", ugcId);
}
