using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Finds pictures that would flash: more than a quarter of them turns brighter and darker again within a third of a second. Some people get seizures
/// from that, and most of them do not know it.
/// </summary>
/// <param name="small">Gets a small copy of each picture, on which the light is measured.</param>
internal sealed class FlashGuard(SKSurface small) : IDisposable
{
    /// <summary>The width of the small copy in pixels.</summary>
    public const int Width = Columns * Side;

    public const int Height = Rows * Side;

    private const double Rest = 1 / 3d;

    /// <summary>How much brighter or darker a place has to become, as a part of full light.</summary>
    private const float LeastChange = 0.1f;

    private const int Columns = 20;
    private const int Rows = 15;

    /// <summary>The length of a place's sides in pixels of the small copy.</summary>
    private const int Side = 8;

    private const int Colors = 3;

    private readonly byte[] pixels = new byte[Width * Height * 4];
    private readonly float[] light = new float[Columns * Rows * Colors];
    private Place[] places = new Place[Columns * Rows * Colors];
    private Place[] next = new Place[Columns * Rows * Colors];

    /// <summary>Whether a picture can be shown now. If not, ask again with each frame until it can.</summary>
    public bool Allows(SKImage picture, double now)
    {
        Measure(picture);
        Span<int> restless = stackalloc int[Colors];
        for (var i = 0; i < places.Length; i++)
        {
            next[i] = places[i].After(light[i], now);
            if (now < next[i].RestlessUntil)
                restless[i % Colors]++;
        }

        foreach (var count in restless)
        {
            if (count > Columns * Rows / 4)
                return false;
        }

        (places, next) = (next, places);
        return true;
    }

    public void Dispose() => small.Dispose();

    private unsafe void Measure(SKImage picture)
    {
        small.Canvas.Clear(SKColors.Black);
        small.Canvas.DrawImage(picture, SKRect.Create(Width, Height), Texture.Even);
        fixed (byte* first = pixels)
            small.ReadPixels(PictureDecoder.ImageInfo(Width, Height), (nint)first, Width * 4, 0, 0);

        Array.Clear(light);
        for (var i = 0; i < pixels.Length; i += 4)
        {
            var (x, y) = (i / 4 % Width / Side, i / 4 / Width / Side);
            for (var color = 0; color < Colors; color++)
            {
                // The light of a pixel grows about with the square of its value.
                var value = pixels[i + color] / 255f;
                light[(y * Columns + x) * Colors + color] += value * value / (Side * Side);
            }
        }
    }

    /// <param name="Extreme">The most or the least light since the place has begun to become brighter or darker.</param>
    /// <param name="Darkens">Whether it has become darker of late.</param>
    /// <param name="RestsUntil">When it may turn again.</param>
    /// <param name="RestlessUntil">Until when it counts as flashing.</param>
    private readonly record struct Place(float Extreme, bool Darkens, double RestsUntil, double RestlessUntil)
    {
        public Place After(float light, double now)
        {
            var further = Darkens ? Extreme - light : light - Extreme;
            return further >= 0f ? this with { Extreme = light }
                : further > -LeastChange ? this
                : new Place(light, !Darkens, now + Rest, now < RestsUntil ? now + Rest : RestlessUntil);
        }
    }
}
