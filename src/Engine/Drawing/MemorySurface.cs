using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Keeps the last frame in memory, for tests, pictures and machines without OpenGL. A frame is only noted down while it is
/// drawn; then all cores paint it, each a band of the picture at a time.
/// </summary>
public sealed class MemorySurface : IFrameSurface, IDisposable
{
    private const int Bands = 16;

    private readonly SKPictureRecorder recorder = new();
    private SKBitmap? pixels;
    private SKCanvas[] bands = [];
    private bool isRecording;

    public SKCanvas? Begin()
    {
        End();
        var size = new SKSizeI(App.Screen.Width, App.Screen.Height);
        if (pixels?.Info.Size != size)
            Resize(size);

        isRecording = true;
        return recorder.BeginRecording(SKRect.Create(size.Width, size.Height));
    }

    public void End()
    {
        if (!isRecording)
            return;

        isRecording = false;
        using var frame = recorder.EndRecording();
        Parallel.For(0, bands.Length, band => frame.Playback(bands[band]));
    }

    /// <summary>The pixels as they are, without a copy; only after <see cref="Begin"/>.</summary>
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

    private void Resize(SKSizeI size)
    {
        DropPixels();
        pixels = new SKBitmap(PictureDecoder.ImageInfo(size.Width, size.Height));
        pixels.Erase(SKColors.Empty);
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
        pixels?.Dispose();
        (pixels, bands) = (null, []);
    }
}
