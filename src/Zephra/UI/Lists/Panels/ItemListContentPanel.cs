using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// A column of a list that scrolls up and down, or a row of one that scrolls sideways. Its elements have their places for
/// good; only those in a window around the view have renderers, and the window follows the view by one element at each
/// end a frame.
/// </summary>
public sealed class ItemListContentPanel : ZephraBehaviour
{
    /// <summary>How far beyond the view renderers are kept ready.</summary>
    private const int PixelBuffer = 200;

    private ItemList parentItemList = null!;
    private ItemListRenderersCache renderersCache = null!;
    private ScrollRectZephra scrollRect = null!;
    private bool isLayoutVertical;
    private float padding;
    private float outerPadding;
    private float viewLength;
    private bool isStepping;

    /// <summary>Grows when the window begins anew, so that what waits for a renderer knows that it is late.</summary>
    private int windowNumber;

    public List<ItemListPanelElement> PanelElements { get; private set; } = [];

    /// <summary>The sizes of all elements as they were given.</summary>
    public float TotalElementSizes { get; private set; }

    public List<ItemListRendererBase> Renderers { get; private set; } = [];

    public RectTransform Rectangle => RectTransform;

    /// <summary>The first element of the window.</summary>
    public int LastModelPrependedIndex { get; private set; }

    /// <summary>The first element after the window.</summary>
    public int NextModelToAppendIndex { get; private set; }

    private float Position => scrollRect.GlobalScrollPosition;

    /// <summary>Whether the view shows places whose elements have no renderers, because the list moves too fast for single steps.</summary>
    private bool HasOutrunWindow =>
        (NextModelToAppendIndex < PanelElements.Count && PanelElements[NextModelToAppendIndex].GlobalPosition < Position + viewLength) ||
        (LastModelPrependedIndex > 0 && EndOf(PanelElements[LastModelPrependedIndex - 1]) > Position);

    /// <summary>Empties the panel. Its renderers are back in the pool before.</summary>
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

    /// <summary>Brings the window to where the list has jumped. What is in both windows stays on screen, the rest is filled at once.</summary>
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

    /// <summary>Moves each end of the window by one element at most. While a renderer loads, further calls do nothing.</summary>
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

    /// <summary>Fills the window as far as renderers are at hand.</summary>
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

    /// <summary>Says that another object now stands for an element. What it shows stays.</summary>
    public bool ReplaceModel(object oldModel, object newModel)
    {
        if (FindElement(oldModel) is not (>= 0 and var index))
            return false;

        PanelElements[index].Model = newModel;
        PanelElements[index].IsPassedOver = false;
        return true;
    }

    /// <summary>The first element of which the view shows something.</summary>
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

    /// <summary>Brings an element nearer to the beginning; those between its places make room.</summary>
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

    /// <summary>How far behind the view, its buffer included, an element begins.</summary>
    private float DistanceBeyondView(ItemListPanelElement element) => element.GlobalPosition - Position - PixelBuffer - viewLength;

    private bool IsShownOrPassedOver(int index) => PanelElements[index].IsPassedOver || PanelElements[index].RepresentingRenderer.IsAlive();

    private void BeginWindow(int index)
    {
        windowNumber++;
        isStepping = false;
        LastModelPrependedIndex = NextModelToAppendIndex = index;
    }

    /// <summary>The first element that ends no further before the view than the buffer reaches.</summary>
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

    /// <returns>False when the window has begun anew meanwhile, and with it everything that the caller knew.</returns>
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
