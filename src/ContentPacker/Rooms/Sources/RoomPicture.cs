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

    public void Dispose() => bitmap.Dispose();
}
