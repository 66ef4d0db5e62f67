using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that cameras draw into. Enabled ones draw again only while something visible shows it.</summary>
public sealed class RenderTexture : Texture
{
    private readonly SKSurface surface;
    private readonly Repaint repaint = new();
    private int shownVersion = -1;
    private double shownAt;
    private bool isDrawing;

    public RenderTexture(int width, int height)
        : this(App.Stage.CreateSurface(width, height))
    {
    }

    private RenderTexture(SKSurface surface)
        : base(Snapshot(surface)) => this.surface = LeaveToUs(surface);

    /// <summary>A texture that nobody destroyed still goes on the main thread: the graphics card answers to no other.</summary>
    ~RenderTexture() => App.Current?.Loop.Post(DestroyNow);

    /// <summary>How many seconds a picture stays though something has changed. Spares work where a small picture may lag behind.</summary>
    public double Period { get; init; }

    internal SKCanvas Canvas
    {
        get
        {
            ThrowIfDestroyed();
            return surface.Canvas;
        }
    }

    /// <summary>Makes the new picture the one that graphics show.</summary>
    internal void MarkDrawn()
    {
        repaint.Forget();
        Replace(Snapshot(surface));
        App.Stage.MarkChanged();
    }

    internal override SKShader ShaderFor(bool repeats, int halvings) => LeaveToUs(base.ShaderFor(repeats, halvings));

    protected override void Release()
    {
        base.Release();
        surface.Dispose();
        GC.SuppressFinalize(this);
    }

    private static SKImage Snapshot(SKSurface surface) => LeaveToUs(surface.Snapshot());

    /// <summary>Keeps the garbage collector, which has a thread of its own, from releasing what may live in the graphics card.</summary>
    private static T LeaveToUs<T>(T native)
        where T : SKObject
    {
        GC.SuppressFinalize(native);
        return native;
    }

    /// <summary>Lets the enabled cameras of this texture draw what changed since it was last shown.</summary>
    protected override void Refresh()
    {
        var (stage, now) = (App.Stage, App.Clock.RealTime);
        if (isDrawing || shownVersion == stage.PictureVersion || (shownVersion >= 0 && now - shownAt < Period))
            return;

        isDrawing = true;
        (shownVersion, shownAt) = (stage.PictureVersion, now);
        if (surface.Canvas.Context is null ? PaintChanges(stage) : stage.DrawInto(this, surface.Canvas))
            Replace(Snapshot(surface));
        isDrawing = false;
    }

    /// <summary>Spares the processor what looks the same as before; false if all does.</summary>
    private bool PaintChanges(Stage stage)
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Create(Width, Height), useRTree: true);
        repaint.Begin(Width, Height);
        var hasDrawn = stage.DrawInto(this, canvas, repaint);
        repaint.End();
        using var picture = recorder.EndRecording();
        var areas = repaint.Take() ?? [new SKRectI(0, 0, Width, Height)];
        if (!hasDrawn || areas.Count == 0)
            return false;

        foreach (var area in areas)
        {
            surface.Canvas.Save();
            surface.Canvas.ClipRect(area);
            picture.Playback(surface.Canvas);
            surface.Canvas.Restore();
        }

        return true;
    }
}
