using System.Numerics;
using Engine.Drawing;

namespace Engine.Skeletons;

/// <summary>The pieces of a skeleton in its present pose, from back to front. Buffers are reused, so that posing allocates no memory.</summary>
public sealed class PosedFigure
{
    /// <summary>
    /// Makes figures switch to a smaller copy of their texture earlier than other pictures.
    /// Otherwise thin lines would break into dots.
    /// </summary>
    private const float LineCare = 1.25f;

    private readonly List<(Attachment Attachment, PieceMesh Mesh, int FirstPoint)> pieces = [];
    private Vector2[] points = [];
    private int pointCount;
    private float scale;

    internal PosedFigure()
    {
    }

    public Rect Area { get; private set; }

    /// <summary>The material of the packed skin, if one is shown.</summary>
    internal Material? Material
    {
        get
        {
            foreach (var piece in pieces)
            {
                if (piece.Attachment.Page.Material.OrNull() is { } material)
                    return material;
            }

            return null;
        }
    }

    /// <summary>
    /// Fills a mesh with the next pieces that can be drawn in one call: they share a texture and a colour and have a similar
    /// pixel density. Returns their texture, or null if no pieces are left.
    /// </summary>
    /// <param name="next">The index of the next piece, which the call advances. Begin with 0.</param>
    public Texture? FillRun(TriangleMesh mesh, ref int next)
    {
        mesh.Clear();
        if (next >= pieces.Count)
            return null;

        var model = pieces[next].Attachment;
        var (page, color, coarsest) = (model.Page, model.Color, model.Density);
        for (; next < pieces.Count && pieces[next].Attachment.IsPaintedLike(model); next++)
        {
            var (attachment, piece, firstPoint) = pieces[next];
            mesh.AddPiece(points.AsSpan(firstPoint, piece.Points.Length), piece.TexturePoints, color, piece.Corners);
            coarsest = Math.Min(coarsest, attachment.Density);
        }

        mesh.TexelsPerUnit = LineCare * coarsest / scale;
        return page.Texture;
    }

    internal void Pose(List<Slot> slots, OrderTimeline? reordering, float unit)
    {
        pieces.Clear();
        (pointCount, scale) = (0, unit);
        foreach (var slot in slots)
        {
            if (slot.Name == reordering?.Before)
                AddMoved(slots, reordering);
            if (reordering?.Moves(slot) != true)
                Add(slot);
        }

        var (min, max) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var point in points.AsSpan(0, pointCount))
            (min, max) = (Vector2.MinNative(min, point), Vector2.MaxNative(max, point));
        Area = pointCount == 0 ? Rect.Zero : new Rect(min, max - min);
    }

    private void AddMoved(List<Slot> slots, OrderTimeline reordering)
    {
        foreach (var slot in slots)
        {
            if (reordering.Moves(slot))
                Add(slot);
        }
    }

    private void Add(Slot slot)
    {
        if (slot.Attachment is not { } attachment)
            return;

        var mesh = attachment.MeshFor(slot.Bend?.Shape);
        if (pointCount + mesh.Points.Length > points.Length)
            Array.Resize(ref points, 2 * (pointCount + mesh.Points.Length));

        var posed = points.AsSpan(pointCount, mesh.Points.Length);
        var placement = Matrix3x2.CreateTranslation(-slot.Bone.Pivot) * Matrix3x2.CreateScale(scale) * slot.Bone.ToSkeleton;
        for (var i = 0; i < posed.Length; i++)
            posed[i] = Vector2.Transform(slot.Bend?.Move(mesh.Points[i]) ?? mesh.Points[i], placement);
        pieces.Add((attachment, mesh, pointCount));
        pointCount += posed.Length;
    }
}
