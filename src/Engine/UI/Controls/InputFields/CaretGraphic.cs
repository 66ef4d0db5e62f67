/*
 * Turns rectangles handed over by FieldView into coloured quads. Show stores them and marks the
 * mesh stale only if something differs, and BuildMesh later reads the stored copies.
 */
using Engine.Drawing;

namespace Engine.UI;

/// <summary>Draws the selection behind a text, the line below unfinished characters of an input method, and the caret.</summary>
public sealed class CaretGraphic : Graphic
{
    private const float UnderlineHeight = 0.05f;

    private readonly List<Rect> selection = [];
    private readonly List<Rect> underlines = [];
    private Rect? caret;

    internal Color CaretColor { get; set; }

    internal Color SelectionColor { get; set; }

    internal void Show(Rect? newCaret, List<Rect> newSelection, List<Rect> newUnderlines)
    {
        // FieldView calls this on each update, so equal input must return early or the mesh would
        // be rebuilt each time.
        if (newCaret == caret && IsSame(newSelection, selection) && IsSame(newUnderlines, underlines))
            return;

        caret = newCaret;
        // The caller clears and refills its lists. Keeping references to them would make the
        // comparison above compare a list with itself.
        Copy(newSelection, selection);
        Copy(newUnderlines, underlines);
        MarkMeshStale();
    }

    protected override void BuildMesh(TriangleMesh target)
    {
        foreach (var area in selection)
            Add(target, area, SelectionColor);
        // A twentieth of the line's height, but at least 1 unit: a height of 40 gives 2, a height
        // of 10 gives 1.
        foreach (var area in underlines)
            Add(target, area with { Height = MathF.Max(1f, area.Height * UnderlineHeight) }, CaretColor);
        if (caret is { } line)
            Add(target, line, CaretColor);
    }

    private static void Add(TriangleMesh target, Rect area, Color color) =>
        target.AddQuad(area, System.Numerics.Vector2.Zero, System.Numerics.Vector2.Zero, color);

    private static void Copy(List<Rect> from, List<Rect> to)
    {
        to.Clear();
        to.AddRange(from);
    }

    private static bool IsSame(List<Rect> a, List<Rect> b)
    {
        if (a.Count != b.Count)
            return false;

        for (var i = 0; i < a.Count; i++)
        {
            if (a[i] != b[i])
                return false;
        }

        return true;
    }
}
