/*
 * Turns the avatar to a fixed direction, whichever way the prop faces.
 */
using Vyx2.Core;

namespace Vyx2.Rooms;

[StoredName(StoredNamespace + nameof(SetAvatarDirectionAction))]
public sealed class SetAvatarDirectionAction : RoomAction
{
    public AvatarDirection Direction;
}
