using System.Numerics;

namespace Engine.Drawing;

/// <summary>A part of a texture, with what it takes to draw it at its size.</summary>
public sealed class Sprite : EngineObject
{
    public Sprite(Texture texture, Rect? area = null, Vector2? pivot = null, float pixelsPerUnit = 100f, Vector4 border = default, Vector4 padding = default)
    {
        Texture = texture;
        Area = area ?? new Rect(0f, 0f, texture.Width, texture.Height);
        Pivot = pivot ?? new Vector2(0.5f);
        PixelsPerUnit = pixelsPerUnit;
        Border = border;
        Padding = padding;
        Name = texture.Name;
    }

    public Texture Texture { get; }

    /// <summary>The part of the texture, in pixels from its lower-left corner.</summary>
    public Rect Area { get; }

    /// <summary>The origin as a fraction of the sprite.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>Widths that keep their size when the sprite is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    /// <summary>Empty pixels that were cut off around the area and still count for the size: left, bottom, right, top.</summary>
    public Vector4 Padding { get; }

    public bool HasBorder => Border != Vector4.Zero;

    public Vector2 PixelSize => Area.Size + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>The size in world units.</summary>
    public Vector2 Size => PixelSize / PixelsPerUnit;

    /// <summary>The texture stays: other sprites may show it.</summary>
    protected override void Release()
    {
    }
}
