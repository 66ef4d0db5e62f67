using System.Numerics;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What drawing code gets: a canvas and the way from the world to its pixels.</summary>
public sealed class DrawContext : IDisposable
{
    /// <summary>Planes whose depth changes less than this over a unit are drawn without perspective.</summary>
    private const float FlatSlope = 2e-7f;

    /// <summary>White, because triangles without a texture are multiplied with the paint's colour.</summary>
    private readonly SKPaint paint = new() { Color = SKColors.White };
    private readonly TriangleBatch batch = new();
    private SKCanvas canvas = null!;
    private Vector3 origin;
    private Matrix4x4 originToPixels;

    public SKCanvas Canvas
    {
        get
        {
            Flush();
            return canvas;
        }
    }

    /// <summary>None while overlay canvases are drawn.</summary>
    public Camera? Camera { get; private set; }

    public Matrix4x4 WorldToPixels => Matrix4x4.CreateTranslation(-origin) * originToPixels;

    /// <summary>Height of the picture in pixels.</summary>
    public int PixelHeight { get; private set; }

    /// <summary>Places are counted from the camera, so that a stage far from the world's origin is drawn as exactly as any.</summary>
    internal void Begin(SKCanvas target, Camera? camera, Vector3 from, in Matrix4x4 fromToPixels, int pixelHeight)
    {
        canvas = target;
        Camera = camera;
        origin = from;
        originToPixels = fromToPixels;
        PixelHeight = pixelHeight;
        batch.Begin();
    }

    /// <summary>In an overlay a unit of the world is a pixel, counted from the lower-left corner.</summary>
    internal void BeginOverlay(SKCanvas target, int height) =>
        Begin(target, null, Vector3.Zero, Matrix4x4.CreateScale(1f, -1f, 1f) * Matrix4x4.CreateTranslation(0f, height, 0f), height);

    internal void End()
    {
        Flush();
        canvas.ResetMatrix();
    }

    /// <summary>Puts the canvas into the flat plane of an object, with y up.</summary>
    public void SetPlane(in Matrix4x4 localToWorld)
    {
        var m = ToPixels(localToWorld);
        Canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44));
    }

    /// <summary>Draws triangles in the present plane: texture times vertex colour times tint, or as the material says.</summary>
    public void DrawTriangles(TriangleMesh mesh, Texture? texture, Color tint, Material? material = null)
    {
        if (mesh.IsEmpty || tint.A <= 0f)
            return;

        if (material.IsAlive())
            material.Draw(this, mesh, texture, tint);
        else
            DrawTriangles(mesh, new Brush(texture, tint));
    }

    public void DrawTriangles(TriangleMesh mesh, in Brush brush)
    {
        Flush();
        Draw(mesh.ToVertices(brush), brush);
    }

    /// <summary>Draws triangles in the plane of an object, together with others before and after it that share the texture.</summary>
    public void DrawTriangles(in Matrix4x4 localToWorld, TriangleMesh mesh, Texture? texture, Color tint, Material? material = null)
    {
        if (mesh.IsEmpty || tint.A <= 0f)
            return;

        var m = ToPixels(localToWorld);
        if (material.IsAlive() || MathF.Abs(m.M14) + MathF.Abs(m.M24) > FlatSlope * MathF.Abs(m.M44))
        {
            SetPlane(localToWorld);
            DrawTriangles(mesh, texture, tint, material);
            return;
        }

        if (m.M44 <= 0f)
            return;

        var placement = new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42) * (1f / m.M44);
        var brush = new Brush(texture, tint);
        if (batch.TryAdd(mesh, brush, placement))
            return;

        Flush();
        batch.TryAdd(mesh, brush, placement);
    }

    public void Dispose()
    {
        paint.Dispose();
        batch.Dispose();
    }

    private Matrix4x4 ToPixels(Matrix4x4 localToWorld)
    {
        localToWorld.Translation -= origin;
        return localToWorld * originToPixels;
    }

    private void Flush()
    {
        if (batch.IsEmpty)
            return;

        canvas.ResetMatrix();
        var texture = batch.Texture;
        Draw(batch.Take().ToVertices(), new Brush(texture, Color.White));
    }

    private void Draw(SKVertices vertices, in Brush brush)
    {
        paint.Shader = brush.Texture?.ShaderFor(brush.Repeats);
        paint.ColorFilter = brush.Filter;
        canvas.DrawVertices(vertices, SKBlendMode.Modulate, paint);
    }
}
