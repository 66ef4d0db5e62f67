/*
 * Cuts a picture into a grid once, on construction: the shape proposes lines, Lines clips and
 * sorts them, and all arrays follow from the result. PosedFigure bends and places Points for each
 * pose, but passes TexturePoints and Corners on unchanged. Both point arrays must therefore keep
 * the same order, row by row from the bottom, which Corners indexes.
 */
using System.Numerics;

namespace Engine.Skeletons;

/// <summary>The grid of triangles for a picture at rest. Its lines depend only on the slot's shape, so that all layers bend alike.</summary>
internal sealed class PieceMesh
{
    private static readonly Fineness Fine = new(RowsInBand: 6, ClothColumn: 20f, ClothRow: 8f);
    private static readonly Fineness Coarse = new(RowsInBand: 2, ClothColumn: 40f, ClothRow: 24f);

    public PieceMesh(Attachment attachment, SlotShape? shape)
    {
        Shape = shape;
        var (area, pixels) = (attachment.Area, attachment.Pixels);
        var fineness = attachment.Page.HasFewRows ? Coarse : Fine;
        var (bottom, top) = (Math.Max(area.YMin, shape?.Bottom ?? area.YMin), Math.Min(area.YMax, shape?.Top ?? area.YMax));
        var (columns, rows) = shape switch
        {
            { RightJoints: not null } => (Steps(area.XMin, area.XMax, fineness.ClothColumn), Steps(bottom, top, fineness.ClothRow)),
            { Joints.Length: > 0 } => (fineness == Fine ? [area.Center.X] : [], shape.Joints.SelectMany(joint => RowsOf(joint, fineness.RowsInBand))),
            _ => ([], []),
        };
        var (xs, ys) = (Lines(area.XMin, area.XMax, columns), Lines(bottom, top, rows));

        Points = [.. from y in ys from x in xs select new Vector2(x, y)];
        // Measured against the whole area, not the cut one, so that cutting does not stretch the
        // picture. Y is flipped because pixel rows count downwards.
        TexturePoints = [.. Points.Select(point => new Vector2(
            pixels.Left + (point.X - area.XMin) / area.Width * pixels.Width, pixels.Top + (area.YMax - point.Y) / area.Height * pixels.Height))];
        // Two triangles per cell. With three points per row, the first cell gives 0, 3, 4 and 0,
        // 4, 1.
        Corners =
        [
            .. from row in Enumerable.Range(0, Math.Max(0, ys.Length - 1))
               from column in Enumerable.Range(0, xs.Length - 1)
               let low = row * xs.Length + column
               let high = low + xs.Length
               from corner in (int[])[low, high, high + 1, low, high + 1, low + 1]
               select corner,
        ];
    }

    public SlotShape? Shape { get; }

    public Vector2[] Points { get; }

    public Vector2[] TexturePoints { get; }

    public int[] Corners { get; }

    private static IEnumerable<float> RowsOf(Joint joint, int count) =>
        Enumerable.Range(0, count + 1).Select(row => float.Lerp(joint.From, joint.To, row / (float)count));

    private static IEnumerable<float> Steps(float from, float to, float step)
    {
        // Starts at a multiple of the step, not at the picture's edge, so that pictures of
        // different sizes share lines: from -50 with step 20, the first is -40.
        for (var at = MathF.Ceiling(from / step) * step; at < to; at += step)
            yield return at;
    }

    private static float[] Lines(float from, float to, IEnumerable<float> inner) =>
        from < to ? [from, .. inner.Where(line => line > from && line < to).Order(), to] : [];

    private sealed record Fineness(int RowsInBand, float ClothColumn, float ClothRow);
}
