using System.Numerics;

namespace Zephra.UI;

/// <summary>
/// A list of any length that scrolls. Each model has a fixed place in one of the list's columns or rows; renderers exist
/// only around the view and are used again. Drags and the wheel come through a <see cref="ScrollRectZephra"/>.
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

    /// <summary>Raised for every movement. The first number is the movement that was made, the second the one that was asked for.</summary>
    public delegate void ItemListEvent(ItemList itemList, float restrictedDeltaMovement, float intentDeltaMovement);

    public event ItemListEvent? OnScrollEvent;

    /// <summary>The way that a list scrolls. The numbers stand in layouts.</summary>
    public enum ScrollDirection
    {
        /// <summary>Up and down on a high screen, sideways on a wide one.</summary>
        Auto = 0,
        ForceVertical = 1,
        ForceHorizontal = 2,
    }

    // These count from the next layout on.
    public int AmountColumns { get; set; }

    /// <summary>While the window is higher than wide; 0 for as many.</summary>
    public int UprightColumns { get; set; }

    public int AmountRows { get; set; }

    /// <summary>Gaps between elements.</summary>
    public IntVector2 InternalPadding { get; set; }

    /// <summary>Margins at the edges of the content.</summary>
    public IntVector2 ExternalPadding { get; set; }

    public bool LockScroll { get; set; }

    /// <summary>Whether all models of a batch take the room of the first one.</summary>
    public bool ConstantSizeRenderers { get; set; }

    public ScrollDirection Direction { get; set; }

    /// <summary>Shows every model, unless there is a factory.</summary>
    public Type? ItemRendererType { get; private set; }

    protected RectTransform? ParentRectangle => parentListUI.OrNull()?.RectTransform;

    private bool IsAwake => parentListUI.IsAlive() && parentListUI.IsActiveAndEnabled;

    public void Initialize(ItemListUI listUI)
    {
        parentListUI = listUI;
        latestScreenSize = App.Screen.Size;
    }

    /// <summary>Ignores a name that no renderer has.</summary>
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

    /// <summary>Has another renderer for each kind of model. It counts from the first layout on.</summary>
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

    /// <summary>Lays out everything anew and shows the beginning. A list that is not on screen does it when it comes back.</summary>
    public Task RebuildLayout() => autoRebuildLayout && IsAwake ? CalculateLayout() : Task.CompletedTask;

    /// <summary>The work of a frame.</summary>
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

        // A row that is drawn may change the list.
        for (var i = 0; i < panelsList.Count; i++)
            panelsList[i].AppendAndPrependRenderersOnScroll();
    }

    /// <summary>Has the list laid out again where it stands, for it may have changed while nobody saw it.</summary>
    internal void OnShown() => hasSlept = true;

    /// <summary>Disposes the models that can be disposed, too.</summary>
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

    /// <summary>A list that stood at its end, as a chat does, stays there. Another shows the same model at its top as before.</summary>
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

    /// <summary>Takes over a new length of the view. Any other change needs a new layout.</summary>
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
