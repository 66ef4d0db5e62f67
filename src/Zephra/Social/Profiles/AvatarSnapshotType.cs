/*
 * Chooses between an avatar's two pictures, whole body or face.
 */
namespace Zephra.Social;

public enum AvatarSnapshotType
{
    Body = 0,
    Face = 1,
}
