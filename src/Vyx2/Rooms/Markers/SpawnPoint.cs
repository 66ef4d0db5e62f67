using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>Centre of the area where avatars appear if they have not come through a door.</summary>
public sealed class SpawnPoint : Component
{
    /// <summary>Size of the area along x and z.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
}
