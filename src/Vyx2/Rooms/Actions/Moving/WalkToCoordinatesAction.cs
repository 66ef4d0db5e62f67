using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Walks the avatar to a point of the object's own space, or to anywhere within a radius of it.</summary>
[StoredName(StoredNamespace + nameof(WalkToCoordinatesAction))]
public sealed class WalkToCoordinatesAction : RoomAction
{
    public Vector3 Pos;
    public float RandomRadius;
}
