using System.Numerics;
using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace ContentPacker.Rooms;

/// <summary>The pixels of a drawing, on their way to a sprite.</summary>
/// <param name="corner">The point of the drawing at the upper-left corner.</param>
/// <param name="scale">Pixels for a unit of the drawing.</param>
internal sealed class RoomPicture(SKBitmap bitmap, Vector2 corner, float scale) : IDisposable
{
    /// <summary>Clear pixels around the ink, or its rim would be cut where the picture is shown smaller.</summary>
    private const int Margin = 2;

    private SKRectI area = bitmap.Info.Rect;

    public bool HasInk { get; private set; } = true;

    /// <summary>What is left of the picture, in units of the drawing from its upper-left corner.</summary>
    public SKRect Area => SKRect.Create(area.Left / scale, area.Top / scale, area.Width / scale, area.Height / scale);

    /// <summary>Clear pixels cost as much to draw as others.</summary>
    public RoomPicture CropToInk()
    {
        var pixels = MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        var (width, ink) = (bitmap.Width, new SKRectI(int.MaxValue, int.MaxValue, 0, 0));
        for (var y = 0; y < bitmap.Height; y++)
        {
            var row = pixels.Slice(y * width, width);
            if (row.IndexOfAnyExcept(0u) is >= 0 and var first)
                ink = new SKRectI(Math.Min(ink.Left, first), Math.Min(ink.Top, y), Math.Max(ink.Right, row.LastIndexOfAnyExcept(0u) + 1), y + 1);
        }

        HasInk = ink.Bottom > 0;
        area = HasInk ? SKRectI.Intersect(SKRectI.Inflate(ink, Margin, Margin), area) : new SKRectI(0, 0, 1, 1);
        return this;
    }

    /// <param name="pivot">The point of the drawing that lies on the sprite's object.</param>
    /// <param name="drawnPerUnit">How long a unit of the world is in the drawing.</param>
    public ContentFile[] ToSprite(string key, Vector2 pivot, float drawnPerUnit)
    {
        using var whole = bitmap.PeekPixels();
        using var part = whole.ExtractSubset(area)!;
        using var png = part.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 4))!;
        var fromTop = ((pivot - corner) * scale - new Vector2(area.Left, area.Top)) / new Vector2(area.Width, area.Height);
        var settings = new JObject { ["pivot"] = Tree.List(fromTop with { Y = 1f - fromTop.Y }), ["pixelsPerUnit"] = drawnPerUnit * scale };
        return [new ContentFile($"{key}.png", png.ToArray()), Tree.ToFile($"{key}.sprite.json", settings)];
    }

    /// <summary>
    /// What a client dyes the sprite with: the picture with all colours black, and below it how much of each pixel every colour
    /// has, in red, green and blue.
    /// </summary>
    /// <param name="whites">The same picture, each time with another colour in white.</param>
    public byte[] ToDyes(IReadOnlyList<RoomPicture> whites)
    {
        var (width, height) = (area.Width, area.Height);
        using var sheet = new SKBitmap(new SKImageInfo(width, 2 * height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        for (var y = 0; y < height; y++)
        {
            for (var x = 0; x < width; x++)
            {
                var pixel = bitmap.GetPixel(area.Left + x, area.Top + y);
                sheet.SetPixel(x, y, pixel);
                Span<byte> shares = [0, 0, 0];
                for (var i = 0; i < whites.Count && pixel.Alpha > 0; i++)
                    shares[i] = (byte)Math.Max(0, whites[i].PixelAt(area.Left + x, area.Top + y).Green - pixel.Green);
                sheet.SetPixel(x, height + y, new SKColor(shares[0], shares[1], shares[2]));
            }
        }

        using var pixels = sheet.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 4))!;
        return png.ToArray();
    }

    public void Dispose() => bitmap.Dispose();

    private SKColor PixelAt(int x, int y) => bitmap.GetPixel(x, y);
}
