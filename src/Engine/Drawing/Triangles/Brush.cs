using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>How triangles are filled: texture times vertex colour times tint, followed by a colour filter.</summary>
public readonly record struct Brush(Texture? Texture, Color Tint)
{
    public SKColorFilter? Filter { get; init; }

    /// <summary>
    /// A factor for the mesh's texture points; <see cref="TextureOffset"/> is then added. The
    /// result is the point of the texture to paint.
    /// </summary>
    public Vector2 TextureScale { get; init; } = Vector2.One;

    public Vector2 TextureOffset { get; init; }

    /// <summary>Whether the texture repeats beyond its edges; otherwise its outermost pixels continue.</summary>
    public bool Repeats { get; init; }
}
