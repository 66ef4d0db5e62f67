using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Walks the avatar to a point in the object's local space, or to a random place within a radius of that point.</summary>
[StoredName(StoredNamespace + nameof(WalkToCoordinatesAction))]
public sealed class WalkToCoordinatesAction : RoomAction
{
    public Vector3 Pos;
    public float RandomRadius;

    /// <summary>The destination in world space. The same prop and avatar give the same place on every client.</summary>
    public Vector3 SpotFor(RoomObject prop, int avatarId)
    {
        var random = new Random(unchecked(prop.Id * avatarId));
        var angle = (float)random.NextDouble() * MathF.Tau;
        var radius = RandomRadius * (float)random.NextDouble();
        return prop.Transform.LocalToWorldPoint(Pos) + new Vector3(MathF.Sin(angle), 0f, MathF.Cos(angle)) * radius;
    }
}
