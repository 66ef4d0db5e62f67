using SkiaSharp;

namespace Engine.Drawing;

/// <summary>A texture that cameras draw into.</summary>
public sealed class RenderTexture : Texture
{
    private readonly SKSurface surface;

    public RenderTexture(int width, int height)
        : this(SKSurface.Create(new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul)))
    {
    }

    private RenderTexture(SKSurface surface)
        : base(surface.Snapshot()) => this.surface = surface;

    internal SKCanvas Canvas => surface.Canvas;

    /// <summary>Makes the new picture the one that graphics show.</summary>
    internal void MarkDrawn() => Image = surface.Snapshot();

    protected override void Release()
    {
        base.Release();
        surface.Dispose();
    }
}
