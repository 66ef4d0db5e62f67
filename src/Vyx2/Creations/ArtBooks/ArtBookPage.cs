using System.Numerics;

namespace Vyx2.Creations;

/// <summary>The page of art books and movies: its size in world units, and the resolutions of its pictures.</summary>
public static class ArtBookPage
{
    public static Vector2 Size { get; } = new(16f, 16f);

    public static IntVector2 SnapshotResolution { get; } = new(512, 512);

    public static IntVector2 PreviewResolution { get; } = new(1200, 1200);
}
