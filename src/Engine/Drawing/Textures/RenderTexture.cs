using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that cameras draw into. Enabled ones draw again only while something visible shows it.</summary>
public sealed class RenderTexture : Texture
{
    private readonly SKSurface surface;
    private int shownVersion = -1;
    private bool isDrawing;

    public RenderTexture(int width, int height)
        : this(App.Stage.CreateSurface(width, height))
    {
    }

    private RenderTexture(SKSurface surface)
        : base(surface.Snapshot()) => this.surface = surface;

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
        Replace(surface.Snapshot());
        App.Stage.MarkChanged();
    }

    internal override SKShader ShaderFor(bool repeats, int halvings)
    {
        Refresh();
        return base.ShaderFor(repeats, halvings);
    }

    protected override void Release()
    {
        base.Release();
        surface.Dispose();
    }

    /// <summary>Lets the enabled cameras of this texture draw what changed since it was last shown.</summary>
    private void Refresh()
    {
        var stage = App.Stage;
        if (isDrawing || shownVersion == stage.PictureVersion)
            return;

        isDrawing = true;
        shownVersion = stage.PictureVersion;
        if (stage.DrawInto(this))
            Replace(surface.Snapshot());
        isDrawing = false;
    }
}
