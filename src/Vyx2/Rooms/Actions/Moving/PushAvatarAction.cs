using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Moves the avatar without its walking, over a time in seconds.</summary>
[StoredName(StoredNamespace + nameof(PushAvatarAction))]
public sealed class PushAvatarAction : RoomAction
{
    public Vector3 Offset;
    public float Time;
}
