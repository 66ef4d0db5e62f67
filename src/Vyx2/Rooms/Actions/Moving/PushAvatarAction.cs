using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Slides the avatar by an offset within a number of seconds, without a walking animation.</summary>
[StoredName(StoredNamespace + nameof(PushAvatarAction))]
public sealed class PushAvatarAction : RoomAction
{
    public Vector3 Offset;
    public float Time;
}
