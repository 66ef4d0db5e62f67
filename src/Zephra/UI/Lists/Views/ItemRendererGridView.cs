/*
 * Maps a moving window of models onto a small set of renderers. Layout and size changes lead to
 * OnLayoutUpdated, which counts the renderers needed and, if a number differs, marks the view
 * dirty for a refresh in OnFrame. Scrolling leads through OnScrollMoved to Recycle, which
 * rearranges and binds the renderers at once. lastLinesCulledAbove, FirstRendererIndex and the
 * order of the renderers describe the same position and have to change together.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>
/// A grid of any length. It has renderers only for the visible lines and one more; when it scrolls, they move from one end to
/// the other.
/// </summary>
public sealed class ItemRendererGridView : ItemRendererView
{
    [Authored]
    private ZephraGridLayout layoutGroup = null!;

    [Authored]
    private ScrollType scrollType;
    private int lastLinesCulledAbove;
    /// <summary>
    /// The result of the last count. RenderersRequired caps it again, because the list may have
    /// become shorter since.
    /// </summary>
    private int renderersRequired;
    private bool dirty;

    [Authored]
    public ScrollView ScrollRect { get; private set; } = null!;

    [NotAuthored]
    public ScrollType ScrollType
    {
        get => scrollType;
        set => SetScrollType(value);
    }

    [NotAuthored]
    public int ConstraintCount
    {
        get => layoutGroup.ConstraintCount;
        set => layoutGroup.ConstraintCount = value;
    }

    [NotAuthored]
    public Padding Padding
    {
        get => layoutGroup.Padding;
        set => layoutGroup.Padding = value;
    }

    [NotAuthored]
    public Vector2 Spacing
    {
        get => layoutGroup.Spacing;
        set => layoutGroup.Spacing = value;
    }

    public bool IsVertical => scrollType != ScrollType.Horizontal;

    public float LineSpacing => Scroll.LineSpacing;

    public float CellSize => Scroll.CellSize;

    public float LineSize => Scroll.LineSize;

    public float ContentSize => Scroll.ContentSize;

    public float ViewportSize => Scroll.ViewportSize;

    public override int RenderersRequired => Math.Min(renderersRequired, ModelsSource.Count);

    private GridScroll Scroll => new(ScrollRect, layoutGroup, !IsVertical);

    public void SetDirty() => dirty = true;

    public void SetScrollType(ScrollType value)
    {
        // Has to be set before Scroll is used, which takes its direction from this field through
        // IsVertical.
        scrollType = value;
        Scroll.TurnContent();
        ResetPosition();
    }

    /// <summary>Scrolls to the beginning.</summary>
    public void ResetPosition()
    {
        Scroll.ScrollToStart();
        if (lastLinesCulledAbove != 0 || layoutGroup.Offset != Vector2.Zero)
        {
            // Deselects while FirstRendererIndex is still the old one; afterwards the selected
            // index would lead to a different renderer. The refresh requested below selects the
            // right one again.
            SelectableAt(SelectedRendererIndex)?.Deselect();
            lastLinesCulledAbove = 0;
            layoutGroup.Offset = Vector2.Zero;
            SetDirty();
        }

        FirstRendererIndex = 0;
    }

    public override void ClearAllRenderers()
    {
        base.ClearAllRenderers();
        if (ScrollRect.IsAlive())
            ResetPosition();
    }

    public override void RefreshRenderers()
    {
        // The first renderer is created alone, so that the layout can measure it.
        if (ItemRenderers.Count == 0)
            renderersRequired = Math.Min(1, ModelsSource.Count);
        base.RefreshRenderers();
        // OnLayoutUpdated compares this number with the model count. If it were not set here, each
        // layout would ask for another refresh.
        layoutGroup.OverrideChildCount = ModelsSource.Count;
    }

    public override void RefreshAllRenderers()
    {
        // Renderer i shows model FirstRendererIndex + i. With a first index of 8, six renderers
        // and 12 models, the loop binds models 8 to 11 and stops before it reads past the end.
        for (var i = 0; i < ItemRenderers.Count && FirstRendererIndex + i < ModelsSource.Count; i++)
            Bind(ItemRenderers[i], FirstRendererIndex + i);
        SelectableAt(SelectedRendererIndex)?.Select();
    }

    protected override void OnCreated()
    {
        // Assigns the field to itself, but also turns the content to the authored direction and
        // scrolls to the start.
        SetScrollType(scrollType);
        layoutGroup.FitToChildren = true;
        layoutGroup.LayoutUpdated += OnLayoutUpdated;
        ScrollRect.Moved.Add(OnScrollMoved);
    }

    /// <summary>A larger view needs more lines, even if its content stays the same.</summary>
    protected override void OnRectChanged()
    {
        if (ItemRenderers.Count > 0)
            OnLayoutUpdated();
    }

    protected override void OnFrame()
    {
        if (!dirty)
            return;

        // Cleared before the refresh, so that a request made during it is kept for the next frame.
        dirty = false;
        RefreshRenderers();
    }

    protected override void OnRemoved()
    {
        if (layoutGroup.IsAlive())
            layoutGroup.LayoutUpdated -= OnLayoutUpdated;
        if (ScrollRect.IsAlive())
            ScrollRect.Moved.Remove(OnScrollMoved);
    }

    private void OnLayoutUpdated()
    {
        if (!HasValidDataAndBindings())
            return;

        Scroll.AllowScrolling();
        CountRequiredRenderers();

        // Refreshing the renderers may change the layout again, so it is only done if a number has changed.
        if (ItemRenderers.Count != RenderersRequired || layoutGroup.OverrideChildCount != ModelsSource.Count)
            SetDirty();
    }

    private void CountRequiredRenderers()
    {
        // Near the end, fewer models remain than cells are needed: with 50 models, a first index
        // of 48 and 12 needed cells, the count is 2. Without renderers there is nothing to
        // measure, so the old count stays.
        if (ItemRenderers.Count > 0)
            renderersRequired = Math.Min(Scroll.NeededCells, ModelsSource.Count - FirstRendererIndex);
    }

    private void OnScrollMoved(Vector2 position)
    {
        if (ItemRenderers.Count == 0)
            return;

        var lines = Scroll.LinesCulledAbove(position, ModelsSource.Count);
        if (lines != lastLinesCulledAbove)
            Recycle(lines);
    }

    private void Recycle(int lines)
    {
        SelectableAt(SelectedRendererIndex)?.Deselect();
        Scroll.Recycle(ItemRenderers, lastLinesCulledAbove, lines, static (renderer, last) =>
        {
            renderer.RectTransform.SiblingIndex = last.RectTransform.SiblingIndex;
            renderer.Reset();
        });
        lastLinesCulledAbove = lines;
        // With four cells to a line, going from 2 to 3 culled lines moves the first index from 8
        // to 12. The count below depends on the new index.
        FirstRendererIndex = lines * ConstraintCount;
        CountRequiredRenderers();
        // The base method skips the measuring step and leaves the layout's child count alone, but
        // it still calls this class's RefreshAllRenderers, which binds from the new first index
        // and restores the selection.
        base.RefreshRenderers();
    }
}
