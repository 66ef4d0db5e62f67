using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>Calculations that both kinds of endless grids share. All sizes are measured along the direction of scrolling.</summary>
internal readonly struct GridScroll(ScrollView scrollView, GridLayout layout, bool isHorizontal)
{
    private readonly int axis = isHorizontal ? 0 : 1;

    public float LineSpacing => layout.Spacing[axis];

    public float CellSize => layout.CellSize[axis];

    public float LineSize => CellSize + LineSpacing;

    public float ContentSize => scrollView.Content!.Size[axis];

    public float ViewportSize => scrollView.Viewport.Size[axis];

    /// <summary>The number of cells that fill the view at any scroll position: one line more than the view can hold.</summary>
    public int NeededCells => (LineSize > 0f ? (int)MathF.Ceiling(ViewportSize / LineSize) + 1 : 1) * layout.ConstraintCount;

    /// <summary>The number of whole lines that are scrolled out of view at the beginning, limited to lines that contain models.</summary>
    public int LinesCulledAbove(Vector2 position, int models)
    {
        if (LineSize <= 0f)
            return 0;

        var hidden = (ContentSize - ViewportSize) * (isHorizontal ? position.X : 1f - position.Y);
        var lines = MathF.Floor((hidden - (isHorizontal ? layout.Padding.Left : layout.Padding.Top)) / LineSize);
        return float.IsFinite(lines) ? Math.Clamp((int)lines, 0, Math.Max(0, models - 1) / layout.ConstraintCount) : 0;
    }

    /// <summary>Moves the renderers of lines that have left the view to its other end, where new lines appear.</summary>
    /// <param name="renderers">The renderers in their order on the screen.</param>
    /// <param name="linesBefore">The former number of whole lines before the view.</param>
    /// <param name="lines">The present number of whole lines before the view.</param>
    /// <param name="takePlace">
    /// Moves a renderer to where the second one is among its siblings, and removes its model. An index would not do, because unused renderers may
    /// stand between them.
    /// </param>
    public void Recycle<T>(List<T> renderers, int linesBefore, int lines, Action<T, T> takePlace)
    {
        var (from, to) = lines > linesBefore ? (0, renderers.Count - 1) : (renderers.Count - 1, 0);
        for (var left = Math.Min(Math.Abs(lines - linesBefore) * layout.ConstraintCount, renderers.Count); left > 0; left--)
        {
            var renderer = renderers[from];
            takePlace(renderer, renderers[to]);
            renderers.RemoveAt(from);
            renderers.Insert(to, renderer);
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

    /// <summary>Allows scrolling only if the content is longer than the view; otherwise the content returns to its start.</summary>
    public void AllowScrolling()
    {
        var isLonger = ContentSize > ViewportSize;
        if (!isLonger)
            ScrollToStart();
        (scrollView.Horizontal, scrollView.Vertical) = (isLonger && isHorizontal, isLonger && !isHorizontal);
    }

    /// <summary>Anchors the content so that it fills the view in one direction and grows in the direction of scrolling.</summary>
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
