using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Keeps the last frame in memory, for tests, pictures and machines without OpenGL.</summary>
public sealed class MemorySurface : IFrameSurface, IDisposable
{
    private SKSurface? surface;

    public SKCanvas? Begin()
    {
        var screen = App.Screen;
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != new SKSizeI(screen.Width, screen.Height))
        {
            surface?.Dispose();
            surface = SKSurface.Create(PictureDecoder.ImageInfo(screen.Width, screen.Height));
        }

        return surface.Canvas;
    }

    public void End()
    {
    }

    /// <summary>The pixels as they are, without a copy; only after <see cref="Begin"/>.</summary>
    public SKPixmap PeekPixels() => surface!.PeekPixels();

    public SKImage? Snapshot() => surface?.Snapshot();

    public void Dispose() => surface?.Dispose();
}
