using System.Numerics;
using Engine.Drawing;
using SkiaSharp;

namespace Engine.Skeletons;

/// <summary>
/// Draws the skeleton of its object, with one draw call for consecutive pieces that share a texture.
/// Without a material of its own, it uses that of the packed skin, also for pieces outside that skin.
/// </summary>
public sealed class SkeletonRenderer : PaintedRenderer
{
    private const string TintColor = "_Color";

    private readonly TriangleMesh mesh = new();
    private SkeletonAnimator? animator;

    public override Bounds Bounds => Bounds.OfPlane(Figure?.Area ?? Rect.Zero, Transform.LocalToWorld);

    private PosedFigure? Figure
    {
        get
        {
            animator = animator.OrNull() ?? SceneObject.Get<SkeletonAnimator>();
            return animator?.Asset is null ? null : animator.Skeleton.Figure;
        }
    }

    internal override bool IsPaintedAt(in Ray ray, out Vector3 sortPoint)
    {
        sortPoint = SortPoint;
        return Figure is { } figure && ray.TryHitPlane(Transform.Position, Transform.Forward, out var distance)
            && figure.Area.Contains(Transform.WorldToLocalPoint(ray.At(distance)).AsVector2());
    }

    protected internal override void Draw(DrawContext context)
    {
        if (Figure is not { } figure)
            return;

        var material = SharedMaterial ?? figure.Material;
        var opacity = material?.GetColor(TintColor).A ?? 1f;
        if (opacity >= 1f)
            DrawPieces(context, figure, material, Color.White);
        else if (opacity > 0f)
            DrawFaded(context, figure, material, opacity);
    }

    protected override void OnRemoved()
    {
        base.OnRemoved();
        mesh.Dispose();
    }

    /// <summary>Fades the figure as a whole. If every piece were faded by itself, covered pieces would shine through.</summary>
    private void DrawFaded(DrawContext context, PosedFigure figure, Material? material, float opacity)
    {
        using var fade = new SKPaint { Color = Color.White.WithAlpha(opacity).ToSkia() };
        context.SetPlane(Transform.LocalToWorld);
        context.CanvasFor((figure.Area, opacity)).SaveLayer(SKRect.Create(figure.Area.X, figure.Area.Y, figure.Area.Width, figure.Area.Height), fade);
        DrawPieces(context, figure, material, Color.White.WithAlpha(1f / opacity));
        context.CanvasFor(opacity).Restore();
    }

    private void DrawPieces(DrawContext context, PosedFigure figure, Material? material, Color tint)
    {
        for (var next = 0; figure.FillRun(mesh, ref next) is { } texture;)
            context.DrawTriangles(Transform.LocalToWorld, mesh, texture, tint, material);
    }
}
