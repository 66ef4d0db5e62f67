using System.Numerics;

namespace Vyx2.Rooms;

/// <summary>The middle of the area in which avatars appear who came through no door.</summary>
public sealed class SpawnPoint : Component
{
    /// <summary>Along x and z.</summary>
    public Vector2 Size { get; set; } = Vector2.One;
}
