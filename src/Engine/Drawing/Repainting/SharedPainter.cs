using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Paints what has changed in a recorded picture into pixels in memory. If that is much, all processor cores help, each with one horizontal band at a time.
/// </summary>
internal sealed class SharedPainter : IDisposable
{
    private const int Bands = 16;

    /// <summary>The number of changed pixels from which on it pays to use the other processor cores.</summary>
    private const int WorthSharing = 100_000;

    private readonly SKCanvas[] bands = new SKCanvas[Bands];

    public SharedPainter(int width, int height)
    {
        Pixels = new SKBitmap(PictureDecoder.ImageInfo(width, height));
        Pixels.Erase(SKColors.Empty);
        Canvas = new SKCanvas(Pixels);
        for (var i = 0; i < Bands; i++)
        {
            bands[i] = new SKCanvas(Pixels);
            bands[i].ClipRect(new SKRect(0f, height * i / Bands, width, height * (i + 1) / Bands));
        }
    }

    public SKBitmap Pixels { get; }

    public SKCanvas Canvas { get; }

    public static bool IsWorthIt(IEnumerable<SKRectI> areas) => areas.Sum(static area => (long)area.Width * area.Height) >= WorthSharing;

    public static void Paint(SKPicture picture, IEnumerable<SKRectI> areas, SKCanvas target)
    {
        foreach (var area in areas)
        {
            target.Save();
            target.ClipRect(area);
            if (!target.IsClipEmpty)
                picture.Playback(target);
            target.Restore();
        }
    }

    public void Paint(SKPicture picture, IReadOnlyList<SKRectI> areas)
    {
        if (IsWorthIt(areas))
            Parallel.For(0, Bands, band => Paint(picture, areas, bands[band]));
        else
            Paint(picture, areas, Canvas);
    }

    public SKImage Snapshot() => SKImage.FromPixelCopy(Pixels.Info, Pixels.GetPixels(), Pixels.RowBytes);

    public void Dispose()
    {
        foreach (var band in bands)
            band.Dispose();
        Canvas.Dispose();
        Pixels.Dispose();
    }
}
