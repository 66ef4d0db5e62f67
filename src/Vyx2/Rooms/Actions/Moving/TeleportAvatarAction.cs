using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Puts the avatar at a point of the world, or of the prop's own space.</summary>
[StoredName(StoredNamespace + nameof(TeleportAvatarAction))]
public sealed class TeleportAvatarAction : RoomAction
{
    public bool Global;
    public Vector3 Position;
}
