/*
 * Holds the avatar entries of a snapshot; Profiles may be null.
 */
namespace Zephra.Social;

public sealed class AvatarSnapshotData
{
    public ProfileAvatarData[]? Profiles { get; set; }
}
