using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A part of a texture, with everything needed to draw it in the right size.</summary>
public sealed class Sprite : EngineObject
{
    /// <summary>The side length in pixels of the small copy that is searched for empty margins.</summary>
    private const int SearchedSide = 96;

    private Rect? visibleArea;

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

    /// <summary>The sprite's part of the texture, in pixels from the lower-left corner.</summary>
    public Rect Area { get; }

    /// <summary>The origin of the sprite, in fractions of its width and height.</summary>
    public Vector2 Pivot { get; }

    public float PixelsPerUnit { get; }

    /// <summary>The widths in pixels of the edges that keep their size when the sprite is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; }

    /// <summary>Empty pixels that were cut off around the area but still count for the sprite's size: left, bottom, right, top.</summary>
    public Vector4 Padding { get; }

    /// <summary>The sprite's area without its empty margins, in world units relative to its origin.</summary>
    public Rect VisibleArea => visibleArea ??= FindVisibleArea();

    public bool HasBorder => Border != Vector4.Zero;

    public Vector2 PixelSize => Area.Size + new Vector2(Padding.X + Padding.Z, Padding.Y + Padding.W);

    /// <summary>The size in world units.</summary>
    public Vector2 Size => PixelSize / PixelsPerUnit;

    private Rect FindVisibleArea()
    {
        var whole = new Rect(-Pivot * Size, Size);
        if (Texture.IsOpaque || Padding != Vector4.Zero)
            return whole;

        using var small = new SKBitmap(SearchedSide, SearchedSide, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(small);
        canvas.Clear(SKColors.Transparent);
        var (from, to) = (SKRect.Create(Area.X, Texture.Height - Area.YMax, Area.Width, Area.Height), SKRect.Create(SearchedSide, SearchedSide));
        canvas.DrawImage(Texture.Image, from, to, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));

        var (left, bottom, right, top) = (SearchedSide, SearchedSide, 0, 0);
        var pixels = small.GetPixelSpan();
        for (var i = 3; i < pixels.Length; i += 4)
        {
            if (pixels[i] < 32)
                continue;

            var (x, y) = (i / 4 % SearchedSide, SearchedSide - 1 - i / 4 / SearchedSide);
            left = Math.Min(left, x);
            bottom = Math.Min(bottom, y);
            right = Math.Max(right, x + 1);
            top = Math.Max(top, y + 1);
        }

        if (right == 0)
            return whole;

        var (min, max) = (new Vector2(left, bottom) / SearchedSide, new Vector2(right, top) / SearchedSide);
        return new Rect(whole.At(min), whole.Size * (max - min));
    }

    /// <summary>Does not destroy the texture, because other sprites may show it.</summary>
    protected override void Release()
    {
    }
}
