using System.Numerics;
using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Engine.Drawing;

/// <summary>Passed to all drawing code. It provides the canvas and converts world positions to pixels.</summary>
public sealed class DrawContext : IDisposable
{
    /// <summary>
    /// A plane whose depth changes less than this per unit is drawn without perspective. The limit allows for rounding
    /// in a camera's rotation, because software OpenGL distorts large pictures that have only a trace of perspective.
    /// </summary>
    private const float FlatSlope = 3e-6f;

    /// <summary>
    /// A picture rotated less than this is drawn upright, because such a tiny rotation tears
    /// pictures that extend beyond the screen.
    /// </summary>
    private const float UprightSlope = 1e-5f;

    /// <summary>White at first, because triangles without a texture are multiplied with the colour of the paint.</summary>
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
    /// The canvas for drawing directly. The engine cannot tell whether such drawing has changed, so it is painted again in
    /// every frame; <see cref="CanvasFor"/> avoids that. Reading this property first draws all triangles collected so far.
    /// </summary>
    public SKCanvas Canvas => CanvasFor(App.Clock.Frame);

    /// <summary>The camera that is drawing; null while overlay canvases are drawn.</summary>
    public Camera? Camera { get; private set; }

    /// <summary>The height of the picture in pixels.</summary>
    public int PixelHeight { get; private set; }

    /// <summary>
    /// The length in pixels of a world unit that is parallel to the screen at distance 1. Divide
    /// it by the distance that <see cref="Project"/> returns.
    /// </summary>
    internal float PixelsPerUnit => MathF.Abs(Vector3.TransformNormal(Camera?.Transform.Up ?? Vector3.UnitY, originToPixels).Y);

    /// <summary>The canvas for drawing that depends only on the present plane and the given values. It is repeated if these stay the same.</summary>
    /// <param name="causes">The values. Their type must have no gaps between its fields, because its bytes are compared.</param>
    public SKCanvas CanvasFor<T>(in T causes)
        where T : unmanaged
    {
        Sign(causes);
        Flush();
        return canvas;
    }

    /// <summary>Sets the canvas to the plane of an object, with y pointing up.</summary>
    public void SetPlane(in Matrix4x4 localToWorld)
    {
        plane = ToPixels(localToWorld);
        Sign(plane);
        Flush();
        EnterPlane();
    }

    /// <summary>
    /// Draws triangles in the present plane. Their colour is texture times vertex colour times
    /// tint, unless the material works differently.
    /// </summary>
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

    /// <summary>Draws triangles in the plane of an object, if possible in one call with earlier and later ones that share the texture.</summary>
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
    /// Draws the rectangles of a sprite. Under perspective, they are drawn as images. Triangles would be
    /// slower, several times so in memory, and software OpenGL would tear them at the edge of the screen.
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

    /// <summary>
    /// Begins a picture. Positions are computed relative to the camera, so that scenes far from
    /// the world's origin are drawn just as exactly.
    /// </summary>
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

    /// <summary>Begins drawing overlays, in which a world unit is a pixel, counted from the lower-left corner.</summary>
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

    /// <summary>
    /// Ends the previous part of the picture and begins one that can change independently. Planes
    /// and clips of one part do not affect others.
    /// </summary>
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

    /// <summary>Removes clips and layers that were left open because drawing code has failed.</summary>
    internal void CloseAll()
    {
        Flush();
        canvas.RestoreToCount(saves);
    }

    /// <summary>
    /// Draws a part as in the last frame if everything that it depends on is unchanged. All of that must have been passed to
    /// Sign before, and only the owner may draw in the part.
    /// </summary>
    /// <returns>False if the caller must draw the part.</returns>
    internal bool TryRepeat(Component owner)
    {
        if (part != owner)
            return false;

        isWorthKeeping = true;
        repeated = repaint!.PictureOf(part, signature);
        return repeated is not null;
    }

    /// <summary>Records that the present part of the picture depends on the current values of a material.</summary>
    internal void Sign(Material material) => Sign((RuntimeHelpers.GetHashCode(material), material.Version));

    /// <summary>Records that the present part of the picture depends on a texture, whose image must be up to date.</summary>
    internal void Sign(Texture? texture)
    {
        if (part is not null && texture is not null)
            signature.Add(texture.Image.UniqueId);
    }

    /// <summary>Draws coloured triangles whose corners are in pixels, with y pointing down.</summary>
    internal void DrawPixels(TriangleMesh mesh)
    {
        var brush = new Brush(null, Color.White);
        Sign(mesh, brush);
        Collect(mesh, brush, Matrix3x2.Identity, Texture.AllHalvings);
    }

    /// <summary>
    /// Converts a world position to pixels with y pointing down. The z of the result is the
    /// distance under perspective, otherwise 1.
    /// </summary>
    internal Vector3 Project(Vector3 point)
    {
        var projected = Vector4.Transform(point - origin, originToPixels);
        return new Vector3(projected.X / projected.W, projected.Y / projected.W, projected.W);
    }

    private static bool IsFlat(in Matrix4x4 m) => MathF.Abs(m.M14) + MathF.Abs(m.M24) <= FlatSlope * MathF.Abs(m.M44);

    private static Matrix3x2 Flat(in Matrix4x4 m) => new Matrix3x2(m.M11, m.M12, m.M21, m.M22, m.M41, m.M42) * (1f / m.M44);

    /// <summary>The number of pixels that a square unit covers near the origin of a plane.</summary>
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
        // Drawing text takes several times as long if the matrix of the canvas contains a perspective, so flat planes get one without.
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

    /// <summary>Draws upright rectangles without triangles if possible. After that, the coordinates of the canvas are pixels.</summary>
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
    /// Returns how often a texture must be halved so that no pixels are skipped when it is drawn
    /// small. Leaving this choice to OpenGL would take a processor twice the time, so that is
    /// done only for textures whose smaller copies are on the graphics card.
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
