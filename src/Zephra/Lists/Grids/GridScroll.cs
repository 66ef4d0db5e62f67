using System.Numerics;
using Engine.UI;

namespace Zephra.Lists;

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

    public void OffsetBy(int lines) => layout.Offset = isHorizontal ? new Vector2(lines, 0f) : new Vector2(0f, lines);

    public void ScrollToStart()
    {
        if (isHorizontal)
            scrollView.HorizontalPosition = 0f;
        else
            scrollView.VerticalPosition = 1f;
    }

    /// <summary>Content that fits into the view stands still.</summary>
    public void AllowScrolling()
    {
        var isLonger = ContentSize > ViewportSize;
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
