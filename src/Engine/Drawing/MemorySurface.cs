using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Keeps the last frame in memory, for tests, pictures and machines without a graphics card.
/// Drawing a frame only records it; after that, the areas that have changed are painted. If
/// they are large, all processor cores help, each with one horizontal band at a time.
/// </summary>
public sealed class MemorySurface : IFrameSurface, IDisposable
{
    private const int Bands = 16;

    /// <summary>The number of changed pixels from which on it pays to use the other processor cores.</summary>
    private const int WorthSharing = 200_000;

    private readonly SKPictureRecorder recorder = new();
    private readonly List<SKRectI> painted = [];
    private SKBitmap? pixels;
    private SKCanvas? canvas;
    private SKCanvas[] bands = [];
    private bool isRecording;

    public Repaint Repaint { get; } = new();

    /// <summary>The areas that changed in the last frame. If everything was painted, that is one area of the size of the picture.</summary>
    public IReadOnlyList<SKRectI> Painted => painted;

    public SKCanvas? Begin()
    {
        End();
        var size = new SKSizeI(App.Screen.Width, App.Screen.Height);
        if (pixels?.Info.Size != size)
            Resize(size);

        isRecording = true;
        return recorder.BeginRecording(SKRect.Create(size.Width, size.Height), useRTree: true);
    }

    public void End()
    {
        if (!isRecording)
            return;

        isRecording = false;
        using var frame = recorder.EndRecording();
        painted.Clear();
        painted.AddRange(Repaint.Take() ?? [pixels!.Info.Rect]);
        if (painted.Sum(static area => (long)area.Width * area.Height) < WorthSharing)
            Paint(frame, canvas!);
        else
            Parallel.For(0, bands.Length, band => Paint(frame, bands[band]));
    }

    /// <summary>The pixels themselves, not a copy. Only valid after the first call of <see cref="Begin"/>.</summary>
    public SKPixmap PeekPixels()
    {
        End();
        return pixels!.PeekPixels();
    }

    public SKImage? Snapshot()
    {
        End();
        return pixels is null ? null : SKImage.FromPixelCopy(pixels.Info, pixels.GetPixels(), pixels.RowBytes);
    }

    public void Dispose()
    {
        recorder.Dispose();
        DropPixels();
    }

    private void Paint(SKPicture frame, SKCanvas target)
    {
        foreach (var area in painted)
        {
            target.Save();
            target.ClipRect(area);
            if (!target.IsClipEmpty)
                frame.Playback(target);
            target.Restore();
        }
    }

    private void Resize(SKSizeI size)
    {
        DropPixels();
        Repaint.Forget();
        pixels = new SKBitmap(PictureDecoder.ImageInfo(size.Width, size.Height));
        pixels.Erase(SKColors.Empty);
        canvas = new SKCanvas(pixels);
        bands = new SKCanvas[Bands];
        for (var i = 0; i < Bands; i++)
        {
            bands[i] = new SKCanvas(pixels);
            bands[i].ClipRect(new SKRect(0f, size.Height * i / Bands, size.Width, size.Height * (i + 1) / Bands));
        }
    }

    private void DropPixels()
    {
        foreach (var band in bands)
            band.Dispose();
        canvas?.Dispose();
        pixels?.Dispose();
        pixels = null;
        canvas = null;
        bands = [];
    }
}
