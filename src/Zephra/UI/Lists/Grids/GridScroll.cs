using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>What both kinds of endless grids reckon with: how a scroll view, its content and the cells fit together along the way that they scroll.</summary>
internal readonly struct GridScroll(ScrollView scrollView, GridLayout layout, bool isHorizontal)
{
    private readonly int axis = isHorizontal ? 0 : 1;

    public float LineSpacing => layout.Spacing[axis];

    public float CellSize => layout.CellSize[axis];

    public float LineSize => CellSize + LineSpacing;

    public float ContentSize => scrollView.Content!.Size[axis];

    public float ViewportSize => scrollView.Viewport.Size[axis];

    /// <summary>The cells that are needed to fill the view wherever it stands: a line more than it shows.</summary>
    public int NeededCells => (LineSize > 0f ? (int)MathF.Ceiling(ViewportSize / LineSize) + 1 : 1) * layout.ConstraintCount;

    /// <summary>Whole lines that stand before the view, of those that the models fill.</summary>
    public int LinesCulledAbove(Vector2 position, int models)
    {
        if (LineSize <= 0f)
            return 0;

        var hidden = (ContentSize - ViewportSize) * (isHorizontal ? position.X : 1f - position.Y);
        var lines = MathF.Floor((hidden - (isHorizontal ? layout.Padding.Left : layout.Padding.Top)) / LineSize);
        return float.IsFinite(lines) ? Math.Clamp((int)lines, 0, Math.Max(0, models - 1) / layout.ConstraintCount) : 0;
    }

    /// <summary>Moves the renderers of lines that left the view to its other end, for the lines that come in there.</summary>
    /// <param name="renderers">In their order on the screen.</param>
    /// <param name="linesBefore">How many whole lines stood before the view until now.</param>
    /// <param name="lines">How many do so now.</param>
    /// <param name="moveTo">Gives a renderer its new place among the others and takes its model away.</param>
    public void Recycle<T>(List<T> renderers, int linesBefore, int lines, Action<T, int> moveTo)
    {
        var (from, to) = lines > linesBefore ? (0, renderers.Count - 1) : (renderers.Count - 1, 0);
        for (var left = Math.Min(Math.Abs(lines - linesBefore) * layout.ConstraintCount, renderers.Count); left > 0; left--)
        {
            var renderer = renderers[from];
            renderers.RemoveAt(from);
            renderers.Insert(to, renderer);
            moveTo(renderer, to);
        }

        layout.Offset = isHorizontal ? new Vector2(lines, 0f) : new Vector2(0f, lines);
    }

    public void ScrollToStart()
    {
        if (isHorizontal)
            scrollView.HorizontalPosition = 0f;
        else
            scrollView.VerticalPosition = 1f;
    }

    /// <summary>Content that fits into the view stands still, at its start.</summary>
    public void AllowScrolling()
    {
        var isLonger = ContentSize > ViewportSize;
        if (!isLonger)
            ScrollToStart();
        (scrollView.Horizontal, scrollView.Vertical) = (isLonger && isHorizontal, isLonger && !isHorizontal);
    }

    /// <summary>Lets the content fill the view across and grow along the way that it scrolls.</summary>
    public void TurnContent()
    {
        layout.Constraint = isHorizontal ? ConstraintType.FixedRowCount : ConstraintType.FixedColumnCount;
        var content = scrollView.Content!;
        var length = content.SizeDelta;
        length[1 - axis] = 0f;
        content.AnchorMin = isHorizontal ? Vector2.Zero : Vector2.UnitY;
        content.AnchorMax = isHorizontal ? Vector2.UnitY : Vector2.One;
        content.Pivot = isHorizontal ? new Vector2(0f, 0.5f) : new Vector2(0.5f, 1f);
        content.SizeDelta = length;
    }
}
