/*
 * Shows a long list of models with only enough renderers to fill the view. When another number of
 * lines is hidden, or the cell size, view or columns change, RecycleRenderers moves renderers to
 * the other end, shifts the layout's offset and marks them dirty. The base class then runs
 * UpdateRenderersAsync in a late frame, where ActiveRenderers[i] stands for model
 * firstRendererIndex + i. The cell size comes from the layout, so one renderer must be created and
 * measured before the rest follow and the content gets its length.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>An endless grid of equal cells. Lines that leave the view at one end reappear at the other with new models.</summary>
public sealed class ItemGrid : PooledRendererScrollRect
{
    private int firstRendererIndex;
    private int lastLinesCulledAbove;

    /// <summary>The columns and sizes for which the content has its length.</summary>
    private (int Columns, float Cell, float View) shape;

    [Authored]
    private ItemGridLayout layoutGroup = null!;

    [NotAuthored]
    public Vector2 Spacing
    {
        get => layoutGroup.Spacing;
        set => layoutGroup.Spacing = value;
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

    private GridScroll Scroll => new(ScrollRect, layoutGroup, IsHorizontal);

    /// <summary>Whether the size of the cells is known, which requires at least one renderer.</summary>
    private bool RenderersReady => ActiveRenderers.Count > 0 && Scroll.CellSize > 0f;

    public override void SetScrollType(ScrollType value)
    {
        // The base class must store the type first, because Scroll reads IsHorizontal on each
        // access and TurnContent would otherwise use the former direction.
        base.SetScrollType(value);
        Scroll.TurnContent();
    }

    public override void ResetPosition()
    {
        // Cleared before scrolling, so that a Moved event at the start position finds 0 lines,
        // equal to the stored 0, and recycles nothing.
        layoutGroup.Offset = Vector2.Zero;
        (firstRendererIndex, lastLinesCulledAbove) = (0, 0);
        Scroll.ScrollToStart();
        SetRenderersDirty();
    }

    protected override async Task UpdateRenderersAsync(CancellationToken ct)
    {
        if (ModelProvider is not { Count: > 0 and var count } || TypeProvider is null)
        {
            ClearAllRenderers();
            return;
        }

        // There may be fewer models than before.
        if (firstRendererIndex >= count)
            RecycleRenderers((count - 1) / ConstraintCount);
        if (RenderersReady)
        {
            await ResetAllRenderers(Math.Min(Scroll.NeededCells, count - firstRendererIndex), ct);
            return;
        }

        // One renderer is created first. The others follow when the layout has measured it.
        await ResetAllRenderers(1, ct);
        SetRenderersDirty();
    }

    protected override void UpdateContentSize()
    {
        // Returning before the base call leaves the size dirty, so the length is tried again each
        // late frame until a cell has been measured.
        if (!RenderersReady)
            return;

        base.UpdateContentSize();
        var axis = IsHorizontal ? 0 : 1;
        // Rounds up to whole lines: 10 models in 3 columns give 12 / 3 = 4. With cells of 100 and
        // gaps of 10, the length is 4 * 110 - 10 = 430 plus padding.
        var lines = (ModelProvider!.Count + ConstraintCount - 1) / ConstraintCount;
        var content = ScrollRect.Content!;
        var size = content.SizeDelta;
        size[axis] = Padding.Along(axis) + Scroll.LineSize * lines - Scroll.LineSpacing;
        content.SizeDelta = size;
        Scroll.AllowScrolling();
    }

    protected override void OnLateFrame()
    {
        var present = (ConstraintCount, Scroll.CellSize, Scroll.ViewportSize);
        if (RenderersReady && shape != present)
        {
            // The window has another shape, or the list other columns.
            shape = present;
            // The length comes first, because LinesCulledAbove depends on it. Recycling runs even
            // if the number of lines stays the same: with 2 hidden lines, going from 3 to 4
            // columns moves the first index from 6 to 8.
            UpdateContentSize();
            RecycleRenderers(Scroll.LinesCulledAbove(ScrollRect.NormalizedPosition, ModelProvider!.Count));
        }

        base.OnLateFrame();
    }

    protected override void OnStarted() => ScrollRect.Moved.Add(OnScrollMoved);

    protected override void OnRemoved()
    {
        base.OnRemoved();
        ScrollRect.OrNull()?.Moved.Remove(OnScrollMoved);
    }

    private void OnScrollMoved(Vector2 position)
    {
        var lines = Scroll.LinesCulledAbove(position, ModelProvider?.Count ?? 0);
        if (lines != lastLinesCulledAbove)
            RecycleRenderers(lines);
    }

    /// <summary>
    /// Example with 3 columns and 15 renderers: going from 2 to 4 hidden lines moves 6 renderers to
    /// the end, and the first index goes from 6 to 12. The other 9 keep their models: the one for
    /// model 12 was at position 6 and is now at 0.
    /// </summary>
    private void RecycleRenderers(int lines)
    {
        Scroll.Recycle(ActiveRenderers, lastLinesCulledAbove, lines, static (renderer, last) =>
        {
            renderer.Transform.SiblingIndex = last.Transform.SiblingIndex;
            renderer.Reset();
        });
        (lastLinesCulledAbove, firstRendererIndex) = (lines, lines * ConstraintCount);
        SetRenderersDirty();
    }

    /// <summary>Sets the number of renderers and lets them show the models from the first visible one on.</summary>
    private async Task ResetAllRenderers(int wanted, CancellationToken ct)
    {
        while (ActiveRenderers.Count > Math.Max(0, wanted))
        {
            PoolManager.ReturnToPool(ActiveRenderers[^1]);
            ActiveRenderers.RemoveAt(ActiveRenderers.Count - 1);
        }

        for (var i = ActiveRenderers.Count - 1; i >= 0; i--)
        {
            var renderer = ActiveRenderers[i];
            if (renderer.GetType() == TypeProvider!.GetTypeAt(firstRendererIndex + i))
            {
                Show(renderer, ModelProvider!.GetModelAt(firstRendererIndex + i));
                continue;
            }

            if (await CreateRenderer(firstRendererIndex + i, ct) is not { } other)
                continue;

            PoolManager.ReturnToPool(renderer);
            ActiveRenderers[i] = other;
            other.Transform.SiblingIndex = i;
        }

        // The index is worked out anew in each round, so the next renderer gets the next model. A
        // null model ends the loop.
        while (ActiveRenderers.Count < wanted && await CreateRenderer(firstRendererIndex + ActiveRenderers.Count, ct) is { } added)
            ActiveRenderers.Add(added);
    }

    private async Task<IRenderer?> CreateRenderer(int index, CancellationToken ct)
    {
        if (ModelProvider!.GetModelAt(index) is not { } model)
            return null;

        var renderer = await PoolManager.GetNext(TypeProvider!.GetTypeAt(index), ScrollRect.Content, ct);
        // The pool may deliver after a cancellation. This renderer is not in ActiveRenderers yet,
        // so ClearAllRenderers would miss it and it has to go back here.
        if (ct.IsCancellationRequested)
        {
            PoolManager.ReturnToPool(renderer);
            ct.ThrowIfCancellationRequested();
        }

        renderer.Transform.SiblingIndex = int.MaxValue;
        Show(renderer, model);
        return renderer;
    }

    /// <summary>If a model cannot be shown, the error is reported and its cell stays as it is.</summary>
    private static void Show(IRenderer renderer, object? model)
    {
        if (model is null || renderer.IsModelEqual(model))
            return;

        try
        {
            renderer.SetModel(model);
        }
        catch (Exception e)
        {
            Report.Exception(e, $"A grid could not show {model}");
        }
    }
}
