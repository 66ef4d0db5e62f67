using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Paints each picture once in each set of colours that is asked for, and keeps the latest ones.</summary>
internal sealed class ColouredPictures
{
    private const long MostBytes = 32L * 1024 * 1024;

    private static readonly StaticState<ColouredPictures> Current = new(() => new ColouredPictures());

    private readonly Dictionary<Key, Entry> entries = [];
    private long bytes;

    public static Texture Get(Texture source, ColourableLayout layout, Material material) =>
        Current.Value.Find(source, new Key(
            source.Image.UniqueId, layout, ColorOf(material, 0), ColorOf(material, 1), ColorOf(material, 2), ColorOf(material, 3), ColorOf(material, 4)));

    private static SKColor ColorOf(Material material, int number) => material.GetColor(ColourableLayouts.Colors[number]).ToSkia();

    private Texture Find(Texture source, in Key key)
    {
        var frame = App.Clock.Frame;
        if (!entries.TryGetValue(key, out var entry))
        {
            entry = new Entry(new Texture(Paint(source.Image, key), source.Name));
            entries[key] = entry;
            bytes += entry.Bytes;
            entry.LastFrame = frame;
            ForgetOldest(frame);
        }

        entry.LastFrame = frame;
        return entry.Texture;
    }

    /// <summary>What was shown in this frame or the last one stays, however much it is.</summary>
    private void ForgetOldest(int frame)
    {
        while (bytes > MostBytes)
        {
            var (key, oldest) = entries.MinBy(pair => pair.Value.LastFrame);
            if (oldest.LastFrame >= frame - 1)
                return;

            entries.Remove(key);
            bytes -= oldest.Bytes;
            oldest.Texture.DestroyNow();
        }
    }

    private static SKImage Paint(SKImage source, in Key key)
    {
        var (width, height) = (source.Width, key.Layout.IsGradient ? source.Height : source.Width);
        var pixels = PictureDecoder.ToPixels(source, SKAlphaType.Premul);
        var cellBytes = width * height * 4;

        // Rows run from the bottom up, so the first cell is the last in the array.
        var picture = pixels.AsSpan(pixels.Length - cellBytes);
        var (first, second, third) = (Cell(1), Cell(2), Cell(3));
        Span<Vector4> colors = [Of(key.First), Of(key.Second), Of(key.Third), Of(key.Fourth), Of(key.Fifth)];
        for (var i = 0; i < cellBytes; i += 4)
        {
            var pixel = new Vector4(picture[i], picture[i + 1], picture[i + 2], picture[i + 3]);
            if (key.Layout.IsGradient)
            {
                pixel = colors[0] * pixel.X + colors[1] * pixel.Y + colors[2] * pixel.Z;
            }
            else if (pixel.W > 0f)
            {
                var tint = Vector4.One +
                    ((colors[0] - Vector4.One) * pixels[first + i] + (colors[1] - Vector4.One) * pixels[first + i + 1] +
                     (colors[2] - Vector4.One) * pixels[first + i + 2] + (colors[3] - Vector4.One) * pixels[second + i] +
                     (colors[4] - Vector4.One) * pixels[second + i + 1]) / 255f;
                pixel *= Vector4.Clamp(tint, Vector4.Zero, Vector4.One);
            }

            if (key.Layout.Cells > 3)
                pixel = new Vector4(pixels[third + i], pixels[third + i + 1], pixels[third + i + 2], pixels[third + i + 3]) + pixel * (1f - pixels[third + i + 3] / 255f);

            pixel = Vector4.Clamp(pixel + new Vector4(0.5f), Vector4.Zero, new Vector4(255f));
            (picture[i], picture[i + 1], picture[i + 2], picture[i + 3]) = ((byte)pixel.X, (byte)pixel.Y, (byte)pixel.Z, (byte)pixel.W);
        }

        return PictureDecoder.FromPremultiplied(picture, width, height);

        int Cell(int number) => pixels.Length - cellBytes * (number + 1);

        static Vector4 Of(SKColor color) => new Vector4(color.Red * color.Alpha, color.Green * color.Alpha, color.Blue * color.Alpha, color.Alpha * 255f) / (255f * 255f);
    }

    /// <summary>Names the source by its number: held here, it would outlive the screens that showed it.</summary>
    private readonly record struct Key(
        uint Source, ColourableLayout Layout, SKColor First, SKColor Second, SKColor Third, SKColor Fourth, SKColor Fifth);

    private sealed class Entry(Texture texture)
    {
        public Texture Texture { get; } = texture;

        public long Bytes { get; } = texture.Width * texture.Height * 4L;

        public int LastFrame { get; set; }
    }
}
