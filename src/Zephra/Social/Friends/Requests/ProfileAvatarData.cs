/*
 * Holds one player's id and avatar from the answer to GetAvatarSnapshotsRequest.
 */
namespace Zephra.Social;

public sealed class ProfileAvatarData
{
    public string? Id { get; set; }

    public ProfileData.AvatarData? Avatar { get; set; }
}
