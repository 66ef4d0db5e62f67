using SkiaSharp;

namespace Engine.Drawing;

/// <summary>
/// Keeps the last frame in memory, for tests, pictures and machines without a graphics card.
/// Drawing a frame only records it; after that, the areas that have changed are painted.
/// </summary>
public sealed class MemorySurface : IFrameSurface, IDisposable
{
    private readonly SKPictureRecorder recorder = new();
    private readonly List<SKRectI> painted = [];
    private SharedPainter? painter;
    private bool isRecording;

    public Repaint Repaint { get; } = new();

    /// <summary>The areas that changed in the last frame. If everything was painted, that is one area of the size of the picture.</summary>
    public IReadOnlyList<SKRectI> Painted => painted;

    public SKCanvas? Begin()
    {
        End();
        var (width, height) = (App.Screen.Width, App.Screen.Height);
        if (painter?.Pixels.Info.Size != new SKSizeI(width, height))
        {
            painter?.Dispose();
            Repaint.Forget();
            painter = new SharedPainter(width, height);
        }

        isRecording = true;
        return recorder.BeginRecording(SKRect.Create(width, height), useRTree: true);
    }

    public void End()
    {
        if (!isRecording)
            return;

        isRecording = false;
        using var frame = recorder.EndRecording();
        painted.Clear();
        painted.AddRange(Repaint.Take() ?? [painter!.Pixels.Info.Rect]);
        painter!.Paint(frame, painted);
    }

    /// <summary>The pixels themselves, not a copy. Only valid after the first call of <see cref="Begin"/>.</summary>
    public SKPixmap PeekPixels()
    {
        End();
        return painter!.Pixels.PeekPixels();
    }

    public SKImage? Snapshot()
    {
        End();
        return painter?.Snapshot();
    }

    public void Dispose()
    {
        recorder.Dispose();
        painter?.Dispose();
        painter = null;
    }
}
