using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Paints each picture once for every requested set of colours, and keeps the most recent results.</summary>
internal sealed class ColouredPictures
{
    private const long MostBytes = 32L * 1024 * 1024;

    /// <summary>
    /// Seconds for which unused results are kept. Longer would be useless, because a screen that
    /// opens again loads new source textures.
    /// </summary>
    private const double SecondsKept = 20;

    private const uint WithoutAlpha = 0xffffff;

    private static readonly int Red = SKImageInfo.PlatformColorType == SKColorType.Bgra8888 ? 16 : 0;
    private static readonly int Blue = 16 - Red;

    private static readonly StaticState<ColouredPictures> Current = new(() => new ColouredPictures());

    private readonly Dictionary<Key, Entry> entries = [];
    private long bytes;

    public static Texture Get(Texture source, ColourableLayout layout, Material material) =>
        Current.Value.Find(source, new Key(
            source.Image.UniqueId, layout, ColorOf(material, 0), ColorOf(material, 1), ColorOf(material, 2), ColorOf(material, 3), ColorOf(material, 4)));

    private static SKColor ColorOf(Material material, int number) => material.GetColor(ColourableLayouts.Colors[number]).ToSkia();

    private Texture Find(Texture source, in Key key)
    {
        var isNew = !entries.TryGetValue(key, out var entry);
        if (isNew)
        {
            entry = new Entry(new Texture(Paint(source.Image, key), source.Name));
            entries[key] = entry;
            bytes += entry.Bytes;
        }

        entry!.LastFrame = App.Clock.Frame;
        entry.LastTime = App.Clock.RealTime;
        if (isNew)
            ForgetOldest();
        return entry.Texture;
    }

    /// <summary>
    /// Removes old results that are unused for long or take too much memory. Those shown in this
    /// frame or the last one always stay.
    /// </summary>
    private void ForgetOldest()
    {
        while (true)
        {
            var (key, oldest) = entries.MinBy(pair => pair.Value.LastFrame);
            if (oldest.LastFrame >= App.Clock.Frame - 1 || (bytes <= MostBytes && oldest.LastTime >= App.Clock.RealTime - SecondsKept))
                return;

            entries.Remove(key);
            bytes -= oldest.Bytes;
            oldest.Texture.DestroyNow();
        }
    }

    private static SKImage Paint(SKImage source, in Key key)
    {
        using var copy = source.IsTextureBacked ? PictureDecoder.Copy(source) : null;
        using var pixels = copy?.PeekPixels() ?? source.PeekPixels();
        using var painted = new SKBitmap(PictureDecoder.ImageInfo(source.Width, key.Layout.IsGradient ? source.Height : source.Width));
        using var target = painted.PeekPixels();
        if (key.Layout.IsGradient)
            PaintGradient(pixels.GetPixelSpan<uint>(), target.GetPixelSpan<uint>(), key);
        else
            PaintCells(pixels.GetPixelSpan<uint>(), target.GetPixelSpan<uint>(), key);
        painted.SetImmutable();
        return SKImage.FromBitmap(painted);
    }

    private static void PaintGradient(ReadOnlySpan<uint> source, Span<uint> target, in Key key)
    {
        var (first, second, third) = (ToVector(key.First), ToVector(key.Second), ToVector(key.Third));
        for (var i = 0; i < target.Length; i++)
        {
            var shares = Unpack(source[i]);
            target[i] = Pack(first * shares.X + second * shares.Y + third * shares.Z);
        }
    }

    /// <summary>Colours a picture. Most of its pixels are empty or keep their colour, so these are handled quickly.</summary>
    private static void PaintCells(ReadOnlySpan<uint> source, Span<uint> target, in Key key)
    {
        var length = target.Length;
        var picture = source[..length];
        var places = source.Slice(length, length);
        var morePlaces = source.Slice(length * 2, length);
        var details = key.Layout.Cells > 3 ? source.Slice(length * 3, length) : default;
        var (first, second, third) = (ToVector(key.First) - Vector4.One, ToVector(key.Second) - Vector4.One, ToVector(key.Third) - Vector4.One);
        var (fourth, fifth) = (ToVector(key.Fourth) - Vector4.One, ToVector(key.Fifth) - Vector4.One);
        for (var i = 0; i < length; i++)
        {
            var pixel = picture[i];
            if (pixel != 0 && ((places[i] | morePlaces[i]) & WithoutAlpha) != 0)
            {
                var (one, two) = (Unpack(places[i]), Unpack(morePlaces[i]));
                var tint = Vector4.One + (first * one.X + second * one.Y + third * one.Z + fourth * two.X + fifth * two.Y) / 255f;
                pixel = Pack(Unpack(pixel) * Vector4.Clamp(tint, Vector4.Zero, Vector4.One));
            }

            if (!details.IsEmpty && details[i] != 0)
            {
                var detail = Unpack(details[i]);
                pixel = Pack(detail + Unpack(pixel) * (1f - detail.W / 255f));
            }

            target[i] = pixel;
        }
    }

    /// <summary>Returns red, green, blue and alpha of a pixel, whose order in memory depends on the machine.</summary>
    private static Vector4 Unpack(uint pixel) => new((byte)(pixel >> Red), (byte)(pixel >> 8), (byte)(pixel >> Blue), pixel >> 24);

    private static uint Pack(Vector4 pixel)
    {
        pixel = Vector4.Clamp(pixel + new Vector4(0.5f), Vector4.Zero, new Vector4(255f));
        return (uint)pixel.X << Red | (uint)pixel.Y << 8 | (uint)pixel.Z << Blue | (uint)pixel.W << 24;
    }

    private static Vector4 ToVector(SKColor color) => new Vector4(color.Red * color.Alpha, color.Green * color.Alpha, color.Blue * color.Alpha, color.Alpha * 255f) / (255f * 255f);

    /// <summary>Refers to the source picture by its number. A reference to the picture would keep it in memory after its screen has closed.</summary>
    private readonly record struct Key(
        uint Source, ColourableLayout Layout, SKColor First, SKColor Second, SKColor Third, SKColor Fourth, SKColor Fifth);

    private sealed class Entry(Texture texture)
    {
        public Texture Texture { get; } = texture;

        public long Bytes { get; } = texture.Width * texture.Height * 4L;

        public int LastFrame { get; set; }

        public double LastTime { get; set; }
    }
}
