using System.Numerics;
using System.Runtime.InteropServices;
using Newtonsoft.Json.Linq;
using SkiaSharp;

namespace ContentPacker.Rooms;

/// <summary>The pixels of a drawing, from which a sprite is made.</summary>
/// <param name="corner">The point of the drawing at the picture's upper-left corner.</param>
/// <param name="scale">Pixels per unit of the drawing.</param>
internal sealed class RoomPicture(SKBitmap bitmap, Vector2 corner, float scale) : IDisposable
{
    /// <summary>
    /// Transparent pixels that are kept around the visible ones. Without them the rim would look cut when the picture is shown smaller.
    /// </summary>
    private const int Margin = 2;

    private SKRectI area = bitmap.Info.Rect;

    public bool HasInk { get; private set; } = true;

    /// <summary>The part that remains after cropping, in units of the drawing from the picture's upper-left corner.</summary>
    public SKRect Area => SKRect.Create(area.Left / scale, area.Top / scale, area.Width / scale, area.Height / scale);

    /// <summary>Cuts off transparent edges, because transparent pixels take as long to draw as others.</summary>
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

    /// <param name="pivot">The point of the drawing that lies at the position of the sprite's object.</param>
    /// <param name="drawnPerUnit">Length of a world unit in the drawing.</param>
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
    /// Makes the picture with which clients dye the sprite: in the upper half the sprite with all changeable colours in black, in the lower half the
    /// share of each colour in each pixel, as red, green and blue.
    /// </summary>
    /// <param name="whites">The same picture once for each colour, with that colour in white.</param>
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
