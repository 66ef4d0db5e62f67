using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Draws meshes of upright rectangles as plain rectangles and parts of images. In memory,
/// this takes a fraction of the time that triangles take.
/// </summary>
internal sealed class QuadPainter : IDisposable
{
    private readonly SKPaint paint = new();
    private readonly Tints tints = new();

    /// <summary>Whether a mesh can be drawn in this way. It must not be rotated, mirrored or repeated.</summary>
    public static bool Fits(TriangleMesh mesh, in Brush brush, in Matrix3x2 toPixels)
    {
        if (mesh.QuadCount == 0 || brush.Filter is not null || brush.Repeats || toPixels is not { M11: > 0f, M12: 0f, M21: 0f, M22: < 0f })
            return false;
        if (brush.Texture is not { } texture)
            return true;

        for (var i = 0; i < mesh.QuadCount; i++)
        {
            var part = PartOf(mesh.QuadAt(i), brush);
            if (!(part.Left >= 0f && part.Top >= 0f && part.Right <= texture.Width && part.Bottom <= texture.Height && part.Width > 0f && part.Height > 0f))
                return false;
        }

        return true;
    }

    /// <summary>Draws the rectangles on a canvas with y pointing down.</summary>
    public void Draw(SKCanvas canvas, TriangleMesh mesh, in Brush brush, in Matrix3x2 toCanvas, int halvings)
    {
        var sampling = halvings == Texture.AllHalvings ? Texture.Smooth : Texture.Even;
        var image = brush.Texture?.ImageFor(halvings);
        var scale = image is null ? Vector2.One : new Vector2(image.Width, image.Height) / new Vector2(brush.Texture!.Width, brush.Texture.Height);
        for (var i = 0; i < mesh.QuadCount; i++)
        {
            var quad = mesh.QuadAt(i);
            var (from, to) = (Vector2.Transform(quad.Area.Min, toCanvas), Vector2.Transform(quad.Area.Max, toCanvas));
            var place = new SKRect(from.X, to.Y, to.X, from.Y);
            var color = (quad.Color * brush.Tint).ToSkia();
            if (image is null)
            {
                paint.Color = color;
                paint.ColorFilter = null;
                canvas.DrawRect(place, paint);
                continue;
            }

            var part = PartOf(quad, brush);
            tints.Mix(paint, color);
            canvas.DrawImage(image, new SKRect(part.Left * scale.X, part.Top * scale.Y, part.Right * scale.X, part.Bottom * scale.Y), place, sampling, paint);
        }
    }

    public void Dispose()
    {
        tints.Dispose();
        paint.Dispose();
    }

    /// <summary>The part of the image that a rectangle shows, in pixels with y pointing down.</summary>
    private static SKRect PartOf(in (Rect Area, Vector2 TextureMin, Vector2 TextureMax, Color Color) quad, in Brush brush)
    {
        var (min, max) = (quad.TextureMin * brush.TextureScale + brush.TextureOffset, quad.TextureMax * brush.TextureScale + brush.TextureOffset);
        return new SKRect(min.X, max.Y, max.X, min.Y);
    }
}
