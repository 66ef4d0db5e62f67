using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>What drawing code gets: a canvas and the way from the world to its pixels.</summary>
public sealed class DrawContext : IDisposable
{
    /// <summary>
    /// Planes whose depth changes less than this over a unit are drawn without perspective. It leaves room for the rounding in
    /// a camera's turn: software OpenGL bends a large picture that has just a trace of perspective.
    /// </summary>
    private const float FlatSlope = 3e-6f;

    /// <summary>Pictures turned less than this are drawn upright: a trace of a turn tears those that reach beyond the screen.</summary>
    private const float UprightSlope = 1e-5f;

    /// <summary>White, because triangles without a texture are multiplied with the paint's colour.</summary>
    private readonly SKPaint paint = new() { Color = SKColors.White };

    private readonly TriangleBatch batch = new();
    private readonly QuadPainter quads = new();
    private readonly Tints tints = new();
    private readonly SKPictureRecorder recorder = new();
    private SKCanvas canvas = null!;
    private SKCanvas target = null!;
    private int saves;
    private Repaint? repaint;
    private SKCanvas? recording;
    private Component? part;
    private Signature signature;
    private bool isWorthKeeping;
    private SKPicture? repeated;
    private SKRect area;
    private Vector3 origin;
    private Matrix4x4 originToPixels;
    private Matrix4x4 plane;
    private bool isInMemory;

    /// <summary>
    /// Asking for it draws what was still being collected. What is drawn with it is painted again in each frame, because
    /// nobody knows whether it has changed; <see cref="CanvasFor"/> spares that.
    /// </summary>
    public SKCanvas Canvas => CanvasFor(App.Clock.Frame);

    /// <summary>None while overlay canvases are drawn.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>Height of the picture in pixels.</summary>
    public int PixelHeight { get; private set; }

    /// <summary>The length of a world unit at distance 1, seen from its broad side. It shrinks with the distance that <see cref="Project"/> gives.</summary>
    internal float PixelsPerUnit => MathF.Abs(Vector3.TransformNormal(Camera?.Transform.Up ?? Vector3.UnitY, originToPixels).Y);

    /// <summary>The canvas for drawing that depends on nothing but the present plane and the given values.</summary>
    /// <param name="causes">Without gaps between its fields.</param>
    public SKCanvas CanvasFor<T>(in T causes)
        where T : unmanaged
    {
        Sign(causes);
        Flush();
        return canvas;
    }

    /// <summary>Puts the canvas into the flat plane of an object, with y up.</summary>
    public void SetPlane(in Matrix4x4 localToWorld)
    {
        plane = ToPixels(localToWorld);
        Sign(plane);
        Flush();
        EnterPlane();
    }

    /// <summary>Draws triangles in the present plane: texture times vertex colour times tint, or as the material says.</summary>
    public void DrawTriangles(TriangleMesh mesh, Texture? texture, Color tint, Material? material = null)
    {
        if (mesh.IsEmpty || tint.A <= 0f || texture is { IsDestroyed: true })
            return;

        if (material.IsAlive())
            material.Draw(this, mesh, texture, tint);
        else
            DrawTriangles(mesh, new Brush(texture, tint));
    }

    public void DrawTriangles(TriangleMesh mesh, in Brush brush)
    {
        Flush();
        var halvings = HalvingsOf(mesh, brush, AreaOf(plane));
        Sign(mesh, brush);
        if ((isInMemory || brush.Texture is null) && TryDrawQuads(mesh, brush, plane, halvings))
            EnterPlane();
        else
            Draw(mesh.ToBuffer(brush), brush, halvings);
    }

    /// <summary>Draws triangles in the plane of an object, together with others before and after it that share the texture.</summary>
    public void DrawTriangles(in Matrix4x4 localToWorld, TriangleMesh mesh, Texture? texture, Color tint, Material? material = null)
    {
        if (mesh.IsEmpty || tint.A <= 0f || texture is { IsDestroyed: true })
            return;

        var m = ToPixels(localToWorld);
        if (material.IsAlive() || !IsFlat(m))
        {
            SetPlane(localToWorld);
            DrawTriangles(mesh, texture, tint, material);
        }
        else if (m.M44 > 0f)
        {
            var brush = new Brush(texture, tint);
            var halvings = HalvingsOf(mesh, brush, AreaOf(m));
            Sign(m);
            Sign(mesh, brush);
            if (!isInMemory || !TryDrawQuads(mesh, brush, m, halvings))
                Collect(mesh, brush, Flat(m), halvings);
        }
    }

    /// <summary>
    /// Draws the rectangles of a sprite. Under perspective they are drawn as pictures: as triangles they would cost more, in
    /// memory several times as much, and software OpenGL would tear them at the edge of the screen.
    /// </summary>
    internal void DrawSprite(in Matrix4x4 localToWorld, TriangleMesh mesh, Texture texture, Color tint, Material? material)
    {
        if (Camera is not { IsOrthographic: false } || mesh.QuadCount == 0 || material.IsAlive() || tint.A <= 0f || texture.IsDestroyed)
        {
            DrawTriangles(localToWorld, mesh, texture, tint, material);
            return;
        }

        var brush = new Brush(texture, tint);
        SetPlane(Matrix4x4.CreateScale(1f, -1f, 1f) * localToWorld);
        Sign(mesh, brush);
        quads.Draw(canvas, mesh, brush, Matrix3x2.CreateScale(1f, -1f), HalvingsOf(mesh, brush, AreaOf(plane)));
        Sign(texture);
    }

    public void Dispose()
    {
        paint.Dispose();
        batch.Dispose();
        quads.Dispose();
        tints.Dispose();
        recorder.Dispose();
    }

    /// <summary>Places are counted from the camera, so that a stage far from the world's origin is drawn as exactly as any.</summary>
    internal void Begin(SKCanvas drawnTo, Repaint? comparedBy, Camera? camera, Vector3 from, in Matrix4x4 fromToPixels, int pixelHeight)
    {
        canvas = target = drawnTo;
        saves = canvas.SaveCount;
        repaint = comparedBy;
        area = repaint is null ? SKRect.Empty : canvas.DeviceClipBounds;
        Camera = camera;
        origin = from;
        originToPixels = fromToPixels;
        PixelHeight = pixelHeight;
        isInMemory = target.Context is null;
        batch.Begin();
    }

    /// <summary>In an overlay a unit of the world is a pixel, counted from the lower-left corner.</summary>
    internal void BeginOverlay(SKCanvas drawnTo, Repaint? comparedBy, int height) =>
        Begin(drawnTo, comparedBy, null, Vector3.Zero, Matrix4x4.CreateScale(1f, -1f, 1f) * Matrix4x4.CreateTranslation(0f, height, 0f), height);

    internal void End()
    {
        EndPart();
        Flush();
        canvas.ResetMatrix();
        if (recording is null)
            return;

        recorder.EndRecording().Dispose();
        recording = null;
    }

    /// <summary>Begins what may change without the rest, and ends the part before. Parts know nothing of each other's planes and clips.</summary>
    internal void BeginPart(Component owner)
    {
        if (repaint is null)
            return;

        EndPart();
        part = owner;
        signature = default;
        signature.Add(area);
        if (recording is null)
            recording = recorder.BeginRecording(area, useRTree: true);
        else
            recording.ResetMatrix();
        canvas = recording;
        saves = canvas.SaveCount;
    }

    /// <summary>Undoes the clips and layers that were left open by drawing that has failed.</summary>
    internal void CloseAll()
    {
        Flush();
        canvas.RestoreToCount(saves);
    }

    /// <summary>
    /// Draws a part as the last frame did, if all that it was drawn from is the same. It has to be signed by then, and the
    /// owner must be the only one who draws in it.
    /// </summary>
    /// <returns>False where the caller has to draw.</returns>
    internal bool TryRepeat(Component owner)
    {
        if (part != owner)
            return false;

        isWorthKeeping = true;
        repeated = repaint!.PictureOf(part, signature);
        return repeated is not null;
    }

    /// <summary>Adds the material's present values to what the picture depends on.</summary>
    internal void Sign(Material material) => Sign((RuntimeHelpers.GetHashCode(material), material.Version));

    /// <summary>Adds the texture's present picture, which has to be up to date.</summary>
    internal void Sign(Texture? texture)
    {
        if (part is not null && texture is not null)
            signature.Add(texture.Image.UniqueId);
    }

    /// <summary>Draws coloured triangles whose corners are given in pixels, y down.</summary>
    internal void DrawPixels(TriangleMesh mesh)
    {
        var brush = new Brush(null, Color.White);
        Sign(mesh, brush);
        Collect(mesh, brush, Matrix3x2.Identity, Texture.AllHalvings);
    }

    /// <summary>Gives x and y in pixels, y down, and as z what they were divided by: the distance under perspective, else 1.</summary>
    internal Vector3 Project(Vector3 point)
    {
        var projected = Vector4.Transform(point - origin, originToPixels);
        return new Vector3(projected.X / projected.W, projected.Y / projected.W, projected.W);
    }

    private static bool IsFlat(in Matrix4x4 m) => MathF.Abs(m.M14) + MathF.Abs(m.M24) <= FlatSlope * MathF.Abs(m.M44);

    private static Matrix3x2 Flat(in Matrix4x4 m) => new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42) * (1f / m.M44);

    /// <summary>The pixels that a square unit covers around the origin of a plane.</summary>
    private static float AreaOf(in Matrix4x4 m) => MathF.Abs(m.M11 * m.M22 - m.M12 * m.M21) / (m.M44 * m.M44);

    private void EndPart()
    {
        if (part is null)
            return;

        var picture = repeated ?? TakeRecording();
        var bounds = picture.CullRect;
        isWorthKeeping &= !bounds.IsEmpty;
        if (!bounds.IsEmpty)
        {
            target.DrawPicture(picture);
            repaint!.Add(part, signature, bounds, isWorthKeeping ? picture : null);
        }

        if (!isWorthKeeping)
            picture.Dispose();
        canvas = target;
        part = null;
        repeated = null;
        isWorthKeeping = false;
    }

    private SKPicture TakeRecording()
    {
        Flush();
        recording = null;
        return recorder.EndRecording();
    }

    private void Sign<T>(in T cause)
        where T : unmanaged
    {
        if (part is not null)
            signature.Add(cause);
    }

    private void Sign(TriangleMesh mesh, in Brush brush)
    {
        if (part is null)
            return;

        signature.Add(mesh.Signature);
        signature.Add((brush.Tint, brush.TextureScale, brush.TextureOffset, brush.Repeats ? 1 : 0));
    }

    private Matrix4x4 ToPixels(Matrix4x4 localToWorld)
    {
        localToWorld.Translation -= origin;
        return localToWorld * originToPixels;
    }

    private void EnterPlane()
    {
        // Texts cost several times as much where the canvas believes in a perspective.
        var m = plane;
        if (!IsFlat(m) || !(m.M44 > 0f))
        {
            canvas.SetMatrix(new SKMatrix(m.M11, m.M21, m.M41, m.M12, m.M22, m.M42, m.M14, m.M24, m.M44));
            return;
        }

        var flat = Flat(m);
        if (MathF.Abs(flat.M12) + MathF.Abs(flat.M21) < UprightSlope * MathF.Abs(flat.M11))
            (flat.M12, flat.M21) = (0f, 0f);
        canvas.SetMatrix(new SKMatrix(flat.M11, flat.M21, flat.M31, flat.M12, flat.M22, flat.M32, 0f, 0f, 1f));
    }

    /// <summary>Draws upright rectangles without triangles. The canvas then counts in pixels.</summary>
    private bool TryDrawQuads(TriangleMesh mesh, in Brush brush, in Matrix4x4 toPixels, int halvings)
    {
        if (!IsFlat(toPixels) || !(toPixels.M44 > 0f))
            return false;

        var placement = Flat(toPixels);
        if (!QuadPainter.Fits(mesh, brush, placement))
            return false;

        Flush();
        canvas.ResetMatrix();
        quads.Draw(canvas, mesh, brush, placement, halvings);
        Sign(brush.Texture);
        return true;
    }

    private void Collect(TriangleMesh mesh, in Brush brush, in Matrix3x2 placement, int halvings)
    {
        var inOneColor = isInMemory && brush.Texture is not null;
        if (batch.TryAdd(mesh, brush, halvings, placement, inOneColor))
            return;

        Flush();
        batch.TryAdd(mesh, brush, halvings, placement, inOneColor);
    }

    /// <summary>
    /// Says how often a texture has to be halved so that none of its pixels is skipped. To leave that choice to OpenGL
    /// would take a processor twice the time; only where a picture lives in the graphics card, its halvings do too.
    /// </summary>
    private int HalvingsOf(TriangleMesh mesh, in Brush brush, float pixelsPerSquareUnit)
    {
        if (brush.Texture is null)
            return 0;

        var ratio = mesh.TexelsPerSquareUnit * MathF.Abs(brush.TextureScale.X * brush.TextureScale.Y) / pixelsPerSquareUnit;
        if (!(ratio > 4f && float.IsFinite(ratio)))
            return 0;

        return brush.Texture is RenderTexture && !isInMemory ? Texture.AllHalvings : (int)(MathF.Log2(ratio) / 2f);
    }

    private void Flush()
    {
        if (batch.IsEmpty)
            return;

        canvas.ResetMatrix();
        var brush = new Brush(batch.Texture, Color.White);
        Draw(batch.Take(), brush, batch.Halvings);
    }

    private void Draw(VertexBuffer triangles, in Brush brush, int halvings)
    {
        var color = triangles.OneColor;
        if (color != SKColors.White && (!isInMemory || brush.Filter is not null))
            color = null;

        paint.Shader = brush.Texture?.ShaderFor(brush.Repeats, halvings);
        Sign(brush.Texture);
        tints.Mix(paint, color ?? SKColors.White);
        if (brush.Filter is not null)
            paint.ColorFilter = brush.Filter;
        canvas.DrawVertices(triangles.ToVertices(colored: color is null), SKBlendMode.Modulate, paint);
    }
}
