using System.Numerics;
using Vyx2.Core;

namespace Vyx2.Rooms;

/// <summary>Walks the avatar to a point of the object's own space, or to anywhere within a radius of it.</summary>
[StoredName(StoredNamespace + nameof(WalkToCoordinatesAction))]
public sealed class WalkToCoordinatesAction : RoomAction
{
    public Vector3 Pos;
    public float RandomRadius;

    /// <summary>The place in the world; every client gets the same for the same prop and avatar.</summary>
    public Vector3 SpotFor(RoomObject prop, int avatarId)
    {
        var random = new Random(unchecked(prop.Id * avatarId));
        var angle = (float)random.NextDouble() * MathF.Tau;
        var radius = RandomRadius * (float)random.NextDouble();
        return prop.Transform.LocalToWorldPoint(Pos) + new Vector3(MathF.Sin(angle), 0f, MathF.Cos(angle)) * radius;
    }
}
