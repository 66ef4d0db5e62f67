using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// A column of a vertical list, or a row of a horizontal one. Its elements have fixed places, but only those in a window around
/// the view have renderers. In each frame, both ends of the window follow the view by at most one element.
/// </summary>
public sealed class ItemListContentPanel : ZephraBehaviour
{
    /// <summary>The distance beyond the view within which elements keep renderers ready.</summary>
    private const int PixelBuffer = 200;

    private ItemList parentItemList = null!;
    private ItemListRenderersCache renderersCache = null!;
    private ScrollRectZephra scrollRect = null!;
    private bool isLayoutVertical;
    private float padding;
    private float outerPadding;
    private float viewLength;
    private bool isStepping;

    /// <summary>Grows whenever the window is set up anew, so that code waiting for a renderer notices that it is outdated.</summary>
    private int windowNumber;

    public List<ItemListPanelElement> PanelElements { get; private set; } = [];

    /// <summary>The sum of the elements' lengths at the time when they were added.</summary>
    public float TotalElementSizes { get; private set; }

    public List<ItemListRendererBase> Renderers { get; private set; } = [];

    public RectTransform Rectangle => RectTransform;

    /// <summary>The index of the first element in the window.</summary>
    public int LastModelPrependedIndex { get; private set; }

    /// <summary>The index of the first element after the window.</summary>
    public int NextModelToAppendIndex { get; private set; }

    private float Position => scrollRect.GlobalScrollPosition;

    /// <summary>Whether the view shows elements that have no renderers yet, because the list moves too fast for single steps.</summary>
    private bool HasOutrunWindow =>
        (NextModelToAppendIndex < PanelElements.Count && PanelElements[NextModelToAppendIndex].GlobalPosition < Position + viewLength) ||
        (LastModelPrependedIndex > 0 && EndOf(PanelElements[LastModelPrependedIndex - 1]) > Position);

    /// <summary>Empties the panel and applies the settings. The panel's renderers must be back in the pool by then.</summary>
    public void Initialize(
        RectTransform scrollView, ItemList itemList, bool isCurrentLayoutVertical, ItemListRenderersCache cache, ScrollRectZephra scroller,
        IntVector2 internalPadding, IntVector2 externalPadding)
    {
        BeginWindow(0);
        PanelElements = [];
        Renderers = [];
        TotalElementSizes = 0f;
        parentItemList = itemList;
        renderersCache = cache;
        scrollRect = scroller;
        isLayoutVertical = isCurrentLayoutVertical;
        padding = isLayoutVertical ? internalPadding.Y : internalPadding.X;
        outerPadding = isLayoutVertical ? externalPadding.Y : externalPadding.X;
        SetupScrollviewDimensions(scrollView);

        var rect = RectTransform;
        rect.SetParent(scrollView, keepWorldPlacement: false);
        rect.LocalScale = Vector3.One;
        rect.Pivot = rect.AnchorMin = rect.AnchorMax = Vector2.UnitY;
        rect.AnchoredPosition = Vector2.Zero;
    }

    public void SetupScrollviewDimensions(RectTransform scrollView) => viewLength = isLayoutVertical ? scrollView.Height : scrollView.Width;

    public void AddModelToBeAppended(object model, Vector2 size)
    {
        var element = new ItemListPanelElement { Model = model, Size = size, IsVertical = isLayoutVertical, Appended = true };
        element.GlobalPosition = PanelElements.Count == 0 ? outerPadding : EndOf(PanelElements[^1]) + padding;
        PanelElements.Add(element);
        TotalElementSizes += element.GetSizeBasedOnLayout();
    }

    public void AddModelToBePrepended(object model, Vector2 size)
    {
        var element = new ItemListPanelElement { Model = model, Size = size, IsVertical = isLayoutVertical };
        element.GlobalPosition = PanelElements.Count == 0 ? 0f : PanelElements[0].GlobalPosition - element.GetSizeBasedOnLayout() - padding;
        PanelElements.Insert(0, element);
        LastModelPrependedIndex++;
        NextModelToAppendIndex++;
        TotalElementSizes += element.GetSizeBasedOnLayout();
    }

    public void UpdateRenderersPosition(float movement)
    {
        foreach (var renderer in Renderers)
        {
            if (renderer.IsAlive())
                renderer.UpdatePosition(isLayoutVertical, movement);
        }

        if (!isStepping && HasOutrunWindow)
            CalculateNextModelToBeDisplayed();
    }

    /// <summary>Moves the window to where the list has jumped. Elements still in it keep their renderers; the others get theirs at once.</summary>
    public void CalculateNextModelToBeDisplayed()
    {
        var first = FindFirstInReach();
        if (first == PanelElements.Count)
            return;

        var (from, to) = (Math.Max(first, LastModelPrependedIndex), Math.Max(first, LastModelPrependedIndex));
        while (to < NextModelToAppendIndex && IsShownOrPassedOver(to) && DistanceBeyondView(PanelElements[to]) <= 0f)
            to++;
        if (to == from)
            from = to = first;

        for (var i = LastModelPrependedIndex; i < NextModelToAppendIndex; i++)
        {
            if (i < from || i >= to)
                PopElement(PanelElements[i]);
        }

        BeginWindow(from);
        NextModelToAppendIndex = to;
        EditorModeAppendRenderers();
    }

    public float GetCurrentLength() => PanelElements.Count == 0 ? 0f : EndOf(PanelElements[^1]);

    /// <summary>Moves each end of the window by at most one element. While a renderer is loading, further calls do nothing.</summary>
    public async void AppendAndPrependRenderersOnScroll()
    {
        if (isStepping)
            return;

        isStepping = true;
        var number = windowNumber;
        if (await MoveFarEnd())
            await MoveNearEnd();
        if (number == windowNumber)
            isStepping = false;
    }

    /// <summary>Fills the window as far as renderers are available without loading.</summary>
    public void EditorModeAppendRenderers()
    {
        (int, int) before;
        do
        {
            before = (LastModelPrependedIndex, NextModelToAppendIndex);
            AppendAndPrependRenderersOnScroll();
        }
        while ((LastModelPrependedIndex, NextModelToAppendIndex) != before);
    }

    /// <summary>Replaces the model of an element without updating its renderer.</summary>
    public bool ReplaceModel(object oldModel, object newModel)
    {
        if (FindElement(oldModel) is not (>= 0 and var index))
            return false;

        PanelElements[index].Model = newModel;
        PanelElements[index].IsPassedOver = false;
        return true;
    }

    /// <summary>The first element that is at least partly in view.</summary>
    internal ItemListPanelElement? FindTop() => PanelElements.Find(element => EndOf(element) > Position);

    internal int FindElement(object model)
    {
        for (var i = 0; i < PanelElements.Count; i++)
        {
            if (ReferenceEquals(PanelElements[i].Model, model))
                return i;
        }

        return -1;
    }

    internal void ResizeElement(int elementIndex, Vector2 newSize)
    {
        var element = PanelElements[elementIndex];
        var before = LengthOf(element);
        element.Size = isLayoutVertical ? element.Size with { Y = newSize.Y } : element.Size with { X = newSize.X };
        element.RepresentingRenderer.OrNull()?.SetSize(element.Size);
        for (var i = elementIndex + 1; i < PanelElements.Count; i++)
            Shift(PanelElements[i], LengthOf(element) - before);
    }

    /// <summary>Moves an element towards the beginning. The elements that it passes move back.</summary>
    internal async Task MoveElement(int elementIndex, int newIndex)
    {
        if (newIndex >= elementIndex)
            return;

        var element = PanelElements[elementIndex];
        PopElement(element);
        element.GlobalPosition = PanelElements[newIndex].GlobalPosition;
        PanelElements.RemoveAt(elementIndex);
        PanelElements.Insert(newIndex, element);
        for (var i = newIndex + 1; i <= elementIndex; i++)
            Shift(PanelElements[i], LengthOf(element) + padding);

        for (var i = newIndex; i <= elementIndex; i++)
        {
            if (i < LastModelPrependedIndex || i >= NextModelToAppendIndex)
                PopElement(PanelElements[i]);
            else if (!await PlaceRenderer(PanelElements[i]))
                return;
        }
    }

    private float LengthOf(ItemListPanelElement element) => isLayoutVertical ? element.Size.Y : element.Size.X;

    private float EndOf(ItemListPanelElement element) => element.GlobalPosition + LengthOf(element);

    /// <summary>The distance from the end of the view and its buffer to the beginning of an element; negative if the element begins before.</summary>
    private float DistanceBeyondView(ItemListPanelElement element) => element.GlobalPosition - Position - PixelBuffer - viewLength;

    private bool IsShownOrPassedOver(int index) => PanelElements[index].IsPassedOver || PanelElements[index].RepresentingRenderer.IsAlive();

    private void BeginWindow(int index)
    {
        windowNumber++;
        isStepping = false;
        LastModelPrependedIndex = NextModelToAppendIndex = index;
    }

    /// <summary>The index of the first element that reaches into the view or into the buffer before it.</summary>
    private int FindFirstInReach()
    {
        var (from, to) = (0, PanelElements.Count);
        while (from < to)
        {
            var middle = (from + to) / 2;
            if (EndOf(PanelElements[middle]) + padding < Position - PixelBuffer)
                from = middle + 1;
            else
                to = middle;
        }

        return from;
    }

    private async ValueTask<bool> MoveFarEnd()
    {
        if (NextModelToAppendIndex < PanelElements.Count && DistanceBeyondView(PanelElements[NextModelToAppendIndex]) < 0f)
        {
            if (!await PlaceRenderer(PanelElements[NextModelToAppendIndex]))
                return false;
            NextModelToAppendIndex++;
        }

        if (NextModelToAppendIndex > LastModelPrependedIndex && DistanceBeyondView(PanelElements[NextModelToAppendIndex - 1]) > 0f)
            PopElement(PanelElements[--NextModelToAppendIndex]);
        return true;
    }

    private async ValueTask<bool> MoveNearEnd()
    {
        if (LastModelPrependedIndex >= PanelElements.Count)
            return true;

        var first = PanelElements[LastModelPrependedIndex];
        var distance = first.GlobalPosition - Position + PixelBuffer;
        if (LastModelPrependedIndex > 0 && distance > 0f)
        {
            if (!await PlaceRenderer(PanelElements[LastModelPrependedIndex - 1]))
                return false;
            LastModelPrependedIndex--;
        }
        else if (distance < -(first.GetSizeBasedOnLayout() + padding))
        {
            PopElement(first);
            LastModelPrependedIndex++;
            NextModelToAppendIndex = Math.Max(NextModelToAppendIndex, LastModelPrependedIndex);
        }

        return true;
    }

    /// <returns>False if the window was set up anew meanwhile, so that the caller's indexes are outdated.</returns>
    private async ValueTask<bool> PlaceRenderer(ItemListPanelElement element)
    {
        if (element.IsPassedOver || element.RepresentingRenderer.IsAlive())
            return true;

        var (number, cache, model) = (windowNumber, renderersCache, element.Model);
        try
        {
            var renderer = await cache.GetRenderer(model);
            if (number != windowNumber || IsDestroyed || element.RepresentingRenderer.IsAlive())
            {
                if (renderer is not null)
                    cache.MoveRendererToPool(renderer);
                return number == windowNumber && !IsDestroyed;
            }

            element.IsPassedOver = renderer is null;

            // The model may have been replaced while its renderer was loading.
            if (!ReferenceEquals(element.Model, model))
                renderer?.SetModel(element.Model);
            if (renderer is not null)
                Show(element, renderer);
            else
                Report.Error("The ItemList renderer cache failed to create renderer", model.GetType().FullName);
        }
        catch (OperationCanceledException)
        {
            return false;
        }
        catch (Exception e)
        {
            Report.Exception(e, $"A list could not show {model}");
            element.IsPassedOver = true;
        }

        return true;
    }

    private void Show(ItemListPanelElement element, ItemListRendererBase renderer)
    {
        element.RepresentingRenderer = renderer;
        Renderers.Add(renderer);
        renderer.ItemList = parentItemList;
        renderer.SetParentPanel(this);
        renderer.SetSize(element.Size);
        renderer.SetPosition(isLayoutVertical, element.GlobalPosition, Position);
    }

    private void PopElement(ItemListPanelElement element)
    {
        if (element.RepresentingRenderer is not { } renderer)
            return;

        renderersCache.MoveRendererToPool(renderer);
        Renderers.Remove(renderer);
        element.RepresentingRenderer = null;
    }

    private void Shift(ItemListPanelElement element, float distance)
    {
        element.GlobalPosition += distance;
        element.RepresentingRenderer.OrNull()?.UpdatePosition(isLayoutVertical, -distance);
    }
}
