using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Puts the avatar at a point, given in world space or in the prop's local space.</summary>
[StoredName(StoredNamespace + nameof(TeleportAvatarAction))]
public sealed class TeleportAvatarAction : RoomAction
{
    public bool Global;
    public Vector3 Position;
}
