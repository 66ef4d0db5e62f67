/*
 * Holds one byte array that Skia paints into and that the other methods read or change directly.
 * Paint does not clear it, so repeated calls draw on top of each other. Offsets are worked out as
 * (y * width + x) * 4, with no padding between rows.
 */
using System.Runtime.InteropServices;
using SkiaSharp;

namespace ContentPacker.Avatars;

/// <summary>A picture in memory: premultiplied red, green, blue and alpha, in rows from the top.</summary>
internal sealed class Raster(int width, int height)
{
    public int Width => width;

    public int Height => height;

    public byte[] Bytes { get; } = new byte[width * height * 4];

    private SKImageInfo Info => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    public static byte ToByte(float share) => (byte)(Math.Clamp(share, 0f, 1f) * 255f + 0.5f);

    public unsafe Raster Paint(Action<SKCanvas> draw)
    {
        // Skia writes straight into the array, so it must stay pinned until the surface is
        // disposed at the end of this block.
        fixed (byte* pixels = Bytes)
        {
            using var surface = SKSurface.Create(Info, (nint)pixels);
            draw(surface.Canvas);
        }

        return this;
    }

    /// <summary>
    /// Premultiplied white has the same value in all four bytes, so one multiplication fills the
    /// pixel: alpha 0.5 becomes 128, or 0x80808080.
    /// </summary>
    public void SetWhite(int pixel, float alpha) => MemoryMarshal.Cast<byte, uint>(Bytes.AsSpan())[pixel] = ToByte(alpha) * 0x01010101u;

    /// <summary>The smallest box around all visible pixels of some rows; empty if there are none.</summary>
    public SKRectI Crop(int fromRow = 0, int toRow = int.MaxValue)
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(Bytes.AsSpan());
        var box = SKRectI.Empty;
        for (var y = Math.Max(0, fromRow); y < Math.Min(height, toRow); y++)
        {
            var row = pixels.Slice(y * width, width);
            if (row.IndexOfAnyExcept(0u) is >= 0 and var first)
            {
                // Right and bottom are exclusive: visible pixels 2 to 5 in row 3 give the box 2,
                // 3, 6, 4.
                var shown = new SKRectI(first, y, row.LastIndexOfAnyExcept(0u) + 1, y + 1);
                box = box.IsEmpty ? shown : SKRectI.Union(box, shown);
            }
        }

        return box;
    }

    /// <summary>
    /// Replaces the target's pixels, transparent ones included, without blending. The part must fit
    /// into both pictures; a row that is too wide would run on into the next one.
    /// </summary>
    public void CopyTo(Raster target, SKRectI part, SKPointI corner)
    {
        for (var y = 0; y < part.Height; y++)
            Bytes.AsSpan(((part.Top + y) * width + part.Left) * 4, part.Width * 4).CopyTo(target.Bytes.AsSpan(((corner.Y + y) * target.Width + corner.X) * 4));
    }

    public SKImage ToImage() => SKImage.FromPixelCopy(Info, Bytes);

    public byte[] ToPng()
    {
        using var image = ToImage();
        using var pixels = image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, 4))!;
        return png.ToArray();
    }
}
