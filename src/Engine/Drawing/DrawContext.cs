using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What drawing code gets: a canvas and the way from the world to its pixels.</summary>
public sealed class DrawContext : IDisposable
{
    private readonly SKPaint paint = new() { IsAntialias = true };

    public SKCanvas Canvas { get; private set; } = null!;

    /// <summary>None while overlay canvases are drawn.</summary>
    public Camera? Camera { get; private set; }

    public Matrix4x4 WorldToPixels { get; private set; }

    /// <summary>Height of the picture in pixels.</summary>
    public int PixelHeight { get; private set; }

    internal void Begin(SKCanvas canvas, Camera camera, in Matrix4x4 worldToPixels, int pixelHeight)
    {
        Canvas = canvas;
        Camera = camera;
        WorldToPixels = worldToPixels;
        PixelHeight = pixelHeight;
    }

    /// <summary>In an overlay a unit of the world is a pixel, counted from the lower-left corner.</summary>
    internal void BeginOverlay(SKCanvas canvas, int width, int height)
    {
        Canvas = canvas;
        Camera = null;
        WorldToPixels = Matrix4x4.CreateScale(1f, -1f, 1f) * Matrix4x4.CreateTranslation(0f, height, 0f);
        PixelHeight = height;
    }

    /// <summary>Puts the canvas into the flat plane of an object, with y up.</summary>
    public void SetPlane(in Matrix4x4 localToWorld)
    {
        var m = localToWorld * WorldToPixels;
        Canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44));
    }

    /// <summary>Draws triangles in the present plane: texture times vertex colour times tint.</summary>
    public void DrawTriangles(TriangleMesh mesh, Texture? texture, Color tint, Material? material = null)
    {
        if (mesh.IsEmpty || tint.A <= 0f)
            return;

        if (material is { IsPlain: false })
        {
            material.Draw(this, mesh, texture, tint);
            return;
        }

        paint.Shader = texture?.Shader;
        paint.ColorFilter = null;
        Canvas.DrawVertices(mesh.ToVertices(tint), SKBlendMode.Modulate, paint);
    }

    public void Dispose() => paint.Dispose();
}
