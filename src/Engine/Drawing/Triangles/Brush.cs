using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What triangles are filled with: texture times vertex colour times tint, then a filter.</summary>
public readonly record struct Brush(Texture? Texture, Color Tint)
{
    public SKColorFilter? Filter { get; init; }

    /// <summary>Turns the mesh's texture points into points of the texture that is painted.</summary>
    public Vector2 TextureScale { get; init; } = Vector2.One;

    public Vector2 TextureOffset { get; init; }

    /// <summary>Whether the texture starts again beyond its edges, in place of its outermost pixels.</summary>
    public bool Repeats { get; init; }
}
