using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// A scrolling list of any length. Each model has a fixed place in one of the list's columns or rows. Renderers exist only for
/// models near the view, and are reused. Drags and the mouse wheel arrive through a <see cref="ScrollRectZephra"/>.
/// </summary>
public partial class ItemList
{
    private const double SecondsBeforeResizing = 0.2;
    private const float SameSize = 0.0001f;

    private readonly CancellationTokenSource lifetime = new();
    private ItemListUI? parentListUI;
    private float topSpeed;
    private float deceleration;
    private bool autoRebuildLayout = true;
    private bool isDoneBuildingLayout;
    private bool isBuiltVertical;
    private bool hasSlept;
    private Vector2 latestScreenSize;
    private Vector2 latestListSize;
    private Vector2 builtListSize;
    private Vector2 builtScreenSize;
    private double resizeTime = double.PositiveInfinity;

    /// <summary>Raised for every movement. The first number is the distance moved, the second the distance that was requested.</summary>
    public delegate void ItemListEvent(ItemList itemList, float restrictedDeltaMovement, float intentDeltaMovement);

    public event ItemListEvent? OnScrollEvent;

    /// <summary>The direction in which a list scrolls. Layout files contain these numbers.</summary>
    public enum ScrollDirection
    {
        /// <summary>Vertically if the window is higher than wide, otherwise horizontally.</summary>
        Auto = 0,
        ForceVertical = 1,
        ForceHorizontal = 2,
    }

    // Changes of the following settings take effect with the next layout.
    public int AmountColumns { get; set; }

    /// <summary>The number of columns while the window is higher than wide; 0 uses <see cref="AmountColumns"/>.</summary>
    public int UprightColumns { get; set; }

    public int AmountRows { get; set; }

    /// <summary>Gaps between elements.</summary>
    public IntVector2 InternalPadding { get; set; }

    /// <summary>Margins at the edges of the content.</summary>
    public IntVector2 ExternalPadding { get; set; }

    public bool LockScroll { get; set; }

    /// <summary>Whether all models that are added together get the size of the first one.</summary>
    public bool ConstantSizeRenderers { get; set; }

    public ScrollDirection Direction { get; set; }

    /// <summary>The class of the renderers, unless a factory chooses them.</summary>
    public Type? ItemRendererType { get; private set; }

    protected RectTransform? ParentRectangle => parentListUI.OrNull()?.RectTransform;

    private bool IsAwake => parentListUI.IsAlive() && parentListUI.IsActiveAndEnabled;

    public void Initialize(ItemListUI listUI)
    {
        parentListUI = listUI;
        latestScreenSize = App.Screen.Size;
    }

    /// <summary>Sets the class of the renderers by its name. Unknown names are ignored.</summary>
    public void SetItemRendererType(string? typeName) => SetItemRendererType(RendererClasses.Find(typeName));

    public async void SetItemRendererType(Type? type)
    {
        if (type is null || type.IsAbstract)
            return;

        if (type != ItemRendererType)
        {
            ItemRendererType = type;
            renderersCache?.Destroy();
            renderersCache = null;
        }

        await RebuildLayout();
    }

    /// <summary>Sets a factory that chooses a renderer class for each model. It has no effect after the first layout.</summary>
    public void SetItemRendererType(IItemListFactoryRendererBase factory) => rendererFactoryInstance = factory;

    public void SetTopSpeed(float value)
    {
        topSpeed = value;
        if (scrollRect.IsAlive())
            scrollRect.TopSpeed = value;
    }

    public void SetDeceleration(float value)
    {
        deceleration = value;
        if (scrollRect.IsAlive())
            scrollRect.Deceleration = value;
    }

    public void DisableAutoRebuildLayout() => autoRebuildLayout = false;

    public Task EnableAutoRebuildLayout()
    {
        autoRebuildLayout = true;
        return RebuildLayout();
    }

    /// <summary>Lays everything out again and scrolls to the beginning. A hidden list does so when it is shown again.</summary>
    public Task RebuildLayout() => autoRebuildLayout && IsAwake ? CalculateLayout() : Task.CompletedTask;

    /// <summary>Runs once in each frame.</summary>
    public void Update()
    {
        if (hasSlept && IsAwake)
            WakeUp();
        if (!isDoneBuildingLayout || prerendering)
            return;

        WatchSizes();
        if (App.Clock.RealTime >= resizeTime && !Refit())
        {
            RebuildInNewSize();
            return;
        }

        // A row may change the list while it is being drawn, so the panels are not enumerated.
        for (var i = 0; i < panelsList.Count; i++)
            panelsList[i].AppendAndPrependRenderersOnScroll();
        SoftenEnds();
    }

    /// <summary>Requests a new layout at the present position, because the list may have changed while it was hidden.</summary>
    internal void OnShown() => hasSlept = true;

    /// <summary>Destroys the list and disposes those of its models that are disposable.</summary>
    public void Destroy()
    {
        lifetime.Cancel();
        prerenderTokenSource?.Cancel();
        foreach (var model in itemModels.OfType<IDisposable>())
            model.Dispose();
        itemModels.Clear();
        renderersCache?.Destroy();
        renderersCache = null;
        foreach (var panel in panelsList)
        {
            if (panel.IsAlive())
                panel.SceneObject.DestroyNow();
        }

        panelsList.Clear();
        if (scrollRect.IsAlive())
            scrollRect.OnScrolled -= OnScrolled;
        scrollRect = null;
        isDoneBuildingLayout = false;
    }

    protected bool IsCurrentLayoutVertical() => Direction switch
    {
        ScrollDirection.ForceVertical => true,
        ScrollDirection.Auto => latestScreenSize.X < latestScreenSize.Y,
        _ => false,
    };

    protected float GetRectSizeBasedOnLayout(RectTransform rect) => IsCurrentLayoutVertical() ? rect.Height : rect.Width;

    protected int ContentPanelsAmountLayoutBased() => !IsCurrentLayoutVertical() ? AmountRows
        : UprightColumns > 0 && latestScreenSize.X < latestScreenSize.Y ? UprightColumns
        : AmountColumns;

    private async void Rebuild() => await RebuildLayout();

    /// <summary>
    /// Lays the list out for its new size. If it was scrolled to its end, as a chat is, it stays there; otherwise the same model
    /// stays at the top.
    /// </summary>
    private async void RebuildInNewSize()
    {
        var wasAtEnd = scrollRect is { EndScrollPosition: > 0f } && IsAtEnd;
        var top = panelsList.Count > 0 ? panelsList[0].FindTop() : null;
        var hidden = GetGlobalPosition() - top?.GlobalPosition ?? 0f;
        await RebuildLayout();
        if (wasAtEnd)
            ScrollToEndPosition();
        else if (top is not null && FindPanel(top.Model) is { } panel)
            ScrollToPosition(panel.PanelElements[panel.FindElement(top.Model)].GlobalPosition + hidden);
    }

    private void WakeUp()
    {
        hasSlept = false;
        var position = GetGlobalPosition();
        Rebuild();
        ScrollToPosition(position);
    }

    private void WatchSizes()
    {
        var screenSize = App.Screen.Size;
        var listSize = ParentRectangle?.Size ?? latestListSize;
        var change = Vector2.Abs(listSize - latestListSize);
        if (screenSize == latestScreenSize && change.X <= SameSize && change.Y <= SameSize)
            return;

        (latestScreenSize, latestListSize) = (screenSize, listSize);
        resizeTime = App.Clock.RealTime + SecondsBeforeResizing;
    }

    /// <summary>Adapts the layout if only the length of the view has changed. Returns false if a new layout is needed.</summary>
    private bool Refit()
    {
        resizeTime = double.PositiveInfinity;
        var change = Vector2.Abs(latestListSize - builtListSize);
        var (along, across) = isBuiltVertical ? (change.Y, change.X) : (change.X, change.Y);
        if (across > SameSize || isBuiltVertical != IsCurrentLayoutVertical() || (along <= SameSize && latestScreenSize != builtScreenSize))
            return false;

        builtListSize = latestListSize;
        FitView();
        SizePanels();
        SizeScrollRectBoundaries();
        KeepInBounds();
        return true;
    }
}
