/*
 * Tells body snapshots from face snapshots; an unset value means Body.
 */
namespace Zephra.Profiles;

public enum AvatarSnapshotType
{
    Body = 0,
    Face = 1,
}
