using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Pictures that are available before any content is loaded.</summary>
public static class BuiltInPictures
{
    private const int Side = 256;
    private const int WhiteSide = 4;

    private static readonly StaticState<Texture> WhiteState = new(static () =>
    {
        var info = PictureDecoder.ImageInfo(WhiteSide, WhiteSide).WithAlphaType(SKAlphaType.Opaque);
        return new Texture(SKImage.FromPixelCopy(info, [.. Enumerable.Repeat(byte.MaxValue, info.BytesSize)]), "white");
    });

    private static readonly StaticState<Texture> PlaceholderState = new(DrawPlaceholder);

    /// <summary>A white picture, for sprites that only need a shape. It is shared, so never destroy it.</summary>
    public static Texture White => WhiteState.Value;

    /// <summary>A picture for creations that have no snapshot. It is shared, so never destroy it.</summary>
    public static Texture Placeholder => PlaceholderState.Value;

    /// <summary>Draws two hills under a sun, on a card with round corners.</summary>
    private static Texture DrawPlaceholder()
    {
        using var surface = SKSurface.Create(PictureDecoder.ImageInfo(Side, Side));
        using var paint = new SKPaint { IsAntialias = true, Color = new SKColor(0xFFEDE6F2) };
        surface.Canvas.DrawRoundRect(8f, 8f, Side - 16f, Side - 16f, 36f, 36f, paint);

        using var card = new SKRoundRect(new SKRect(8f, 8f, Side - 8f, Side - 8f), 36f);
        surface.Canvas.ClipRoundRect(card, antialias: true);
        paint.Color = new SKColor(0xFFFFD98A);
        surface.Canvas.DrawCircle(176f, 88f, 24f, paint);
        paint.Color = new SKColor(0xFFCDBFDD);
        Hill(88f, 104f, 150f);
        paint.Color = new SKColor(0xFFB5A3CC);
        Hill(190f, 150f, 130f);
        return new Texture(surface.Snapshot(), "placeholder");

        void Hill(float x, float top, float halfWidth)
        {
            using var path = new SKPathBuilder();
            path.MoveTo(x - halfWidth, Side);
            path.QuadTo(x, top * 2f - Side, x + halfWidth, Side);
            path.Close();
            using var shape = path.Detach();
            surface.Canvas.DrawPath(shape, paint);
        }
    }
}
