using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that cameras draw into. Its enabled cameras draw again only while something visible shows the texture.</summary>
public sealed class RenderTexture : Texture
{
    private readonly SKSurface surface;
    private readonly Repaint repaint = new();
    private FlashGuard? guard;

    /// <summary>Takes the place of the surface as soon as there is much to paint without a graphics card.</summary>
    private SharedPainter? painter;
    private int shownVersion = -1;
    private double shownAt;
    private bool isDrawing;
    private bool hasNewer;

    public RenderTexture(int width, int height)
        : this(App.Stage.CreateSurface(width, height))
    {
    }

    private RenderTexture(SKSurface surface)
        : base(Snapshot(surface)) => this.surface = LeaveToUs(surface);

    /// <summary>If nobody has destroyed the texture, this happens on the main thread, because no other may access the graphics card.</summary>
    ~RenderTexture() => App.Current?.Loop.Post(DestroyNow);

    /// <summary>Seconds for which a picture is kept even if something has changed. This saves work if a small picture may lag behind.</summary>
    public double Period { get; init; }

    /// <summary>
    /// Whether the picture must never flash. What would make large parts of it bright and dark in turn more than three times a second is left out, and
    /// until then the former picture stays.
    /// </summary>
    public bool IsCalm
    {
        get => guard is not null;
        init => guard = value ? new FlashGuard(LeaveToUs(App.Stage.CreateSurface(FlashGuard.Width, FlashGuard.Height))) : null;
    }

    internal SKCanvas Canvas
    {
        get
        {
            ThrowIfDestroyed();
            return painter?.Canvas ?? surface.Canvas;
        }
    }

    /// <summary>Shows the newly drawn picture wherever the texture is used.</summary>
    internal void MarkDrawn()
    {
        repaint.Forget();
        Replace(Snapshot());
        App.Stage.MarkChanged();
    }

    internal override SKShader ShaderFor(bool repeats, int halvings) => LeaveToUs(base.ShaderFor(repeats, halvings));

    protected override void Release()
    {
        base.Release();
        surface.Dispose();
        painter?.Dispose();
        guard?.Dispose();
        GC.SuppressFinalize(this);
    }

    private static SKImage Snapshot(SKSurface surface) => LeaveToUs(surface.Snapshot());

    /// <summary>Prevents the garbage collector, which has its own thread, from releasing an object that may be on the graphics card.</summary>
    private static T LeaveToUs<T>(T native)
        where T : SKObject
    {
        GC.SuppressFinalize(native);
        return native;
    }

    /// <summary>Lets the enabled cameras of this texture draw if something has changed since it was last shown.</summary>
    protected override void Refresh()
    {
        var (stage, now) = (App.Stage, App.Clock.RealTime);
        if (isDrawing || shownVersion == stage.PictureVersion || (shownVersion >= 0 && now - shownAt < Period))
            return;

        isDrawing = true;
        (shownVersion, shownAt) = (stage.PictureVersion, now);
        if (painter is not null || surface.Canvas.Context is null ? PaintChanges(stage) : stage.DrawInto(this, surface.Canvas))
            hasNewer = true;
        if (hasNewer)
            ShowNewer(stage, now);
        isDrawing = false;
    }

    private void ShowNewer(Stage stage, double now)
    {
        var newer = Snapshot();
        hasNewer = guard?.Allows(newer, now) == false;
        if (!hasNewer)
        {
            Replace(newer);
            return;
        }

        newer.Dispose();
        stage.MarkChanged();
    }

    /// <summary>Paints only the areas that have changed; returns false if there are none.</summary>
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

        if (painter is null && SharedPainter.IsWorthIt(areas))
        {
            painter = new SharedPainter(Width, Height);
            painter.Canvas.DrawSurface(surface, 0f, 0f);
            surface.Dispose();
        }

        if (painter is null)
            SharedPainter.Paint(picture, areas, surface.Canvas);
        else
            painter.Paint(picture, areas);
        return true;
    }

    private SKImage Snapshot() => painter is null ? Snapshot(surface) : LeaveToUs(painter.Snapshot());
}
