/*
 * Builds the list's scroll view, its undrawn canvas for measuring and its content panels, one per
 * column or row. CalculateLayout runs a whole build: it prepares the objects without awaiting,
 * then Place waits for the measuring lock, renders models to get their sizes and puts them into
 * the panels. If a newer build has begun meanwhile, Place returns false and marking the layout as
 * done is left to the newer call. SizeScrollRectBoundaries runs after the measuring, as the scroll
 * range depends on where the elements ended up.
 */
using System.Numerics;
using Engine.UI;

namespace Zephra.UI;

/// <summary>This part creates the objects of the list and lays them out.</summary>
public partial class ItemList
{
    private readonly List<ItemListContentPanel> panelsList = [];
    private IItemListFactoryRendererBase? rendererFactoryInstance;
    private ItemListRenderersCache? renderersCache;
    private RectTransform? instanceScrollViewTransform;
    private RectTransform? prerenderCanvasTransform;
    private ScrollRectZephra? scrollRect;
    private RectMask? mask;

    /// <summary>The window through which the content is seen; null before the first layout.</summary>
    protected RectTransform? View => instanceScrollViewTransform.OrNull();

    /// <summary>Creates the list's objects if they are missing, and scrolls to the beginning.</summary>
    protected virtual void CreateLayout()
    {
        var list = ParentRectangle!;
        if (View is null)
        {
            var view = new SceneObject("ScrollView", list, rect: true);
            mask = view.AddComponent<RectMask>();
            view.AddComponent<Image>().Color = Color.Clear;
            instanceScrollViewTransform = view.MakeRect();
            scrollRect = view.AddComponent<ScrollRectZephra>();
            // Subscribed only when the view is created, so that repeated builds do not make one
            // scroll call OnScrolled several times.
            scrollRect.OnScrolled += OnScrolled;

            // A disabled canvas is laid out but not drawn.
            var canvas = new SceneObject("PrerenderCanvas", view.Transform, rect: true).AddComponent<Canvas>();
            canvas.Enabled = false;
            prerenderCanvasTransform = canvas.RectTransform;
        }

        FitView();
        scrollRect!.Reset();
        scrollRect.Deceleration = deceleration;
        scrollRect.TopSpeed = topSpeed;
        scrollRect.LockScroll = LockScroll;
    }

    /// <summary>Determines how far the list can scroll.</summary>
    protected virtual void SizeScrollRectBoundaries()
    {
        // If all panels are empty, both ends become 0. Example: in a view of 500 with a margin of
        // 20, panel lengths of 900 and 1200 give max(420, 720) = 720. A single length of 300 gives
        // -180, which is raised to the start. A first element at -200 lowers the start to -200.
        var (start, end) = (0f, float.NegativeInfinity);
        var isVertical = IsCurrentLayoutVertical();
        foreach (var panel in panelsList)
        {
            if (panel.PanelElements.Count == 0)
                continue;

            end = MathF.Max(end, panel.GetCurrentLength() + (isVertical ? ExternalPadding.Y : ExternalPadding.X) - GetRectSizeBasedOnLayout(View!));
            start = MathF.Min(start, panel.PanelElements[0].GlobalPosition);
        }

        if (scrollRect.IsAlive())
            (scrollRect.StartScrollPosition, scrollRect.EndScrollPosition) = (start, MathF.Max(start, end));
    }

    private async Task CalculateLayout()
    {
        if (ItemRendererType is null && rendererFactoryInstance is null)
            return;

        isDoneBuildingLayout = false;
        // Cancels the running measurement before its panels are changed, and copies the present
        // models. Models added later get batches of their own.
        var batch = BeginBuild();
        (hasSlept, resizeTime) = (false, double.PositiveInfinity);
        builtListSize = latestListSize = ParentRectangle!.Size;
        builtScreenSize = latestScreenSize = App.Screen.Size;
        isBuiltVertical = IsCurrentLayoutVertical();

        // The order matters: the cache needs the prerender canvas made here, SetPanelCount needs
        // the cache, and SizePanels divides by the number of panels.
        CreateLayout();
        scrollRect!.ScrollVertical = isBuiltVertical;
        renderersCache?.MoveAllRenderersToPool();
        renderersCache ??= rendererFactoryInstance is not null
            ? new ItemListRenderersCache(rendererFactoryInstance, prerenderCanvasTransform!)
            : new ItemListRenderersCache(ItemRendererType!, prerenderCanvasTransform!);
        SetPanelCount(ContentPanelsAmountLayoutBased());
        foreach (var panel in panelsList)
            panel.Initialize(View!, this, isBuiltVertical, renderersCache, scrollRect, InternalPadding, ExternalPadding);
        SizePanels();

        if (await Place(batch))
            isDoneBuildingLayout = true;
    }

    private void FitView()
    {
        Fit(View!);
        Fit(prerenderCanvasTransform!);

        static void Fit(RectTransform rect)
        {
            rect.Pivot = Vector2.UnitY;
            rect.FitToParentWithRelativePadding(Vector4.Zero);
        }
    }

    private void SetPanelCount(int count)
    {
        while (panelsList.Count < count)
            panelsList.Add(new SceneObject("Browser Panel", View, rect: true).AddComponent<ItemListContentPanel>());
        if (panelsList.Count <= Math.Max(0, count))
            return;

        // Must precede the destruction, because renderers that are still children of a panel would
        // be destroyed with it.
        renderersCache!.ReparentAllRenderers();
        for (var i = panelsList.Count - 1; i >= Math.Max(0, count); i--)
        {
            panelsList[i].SceneObject.DestroyNow();
            panelsList.RemoveAt(i);
        }
    }

    /// <summary>Divides the view among the panels: columns side by side, or rows one below the other.</summary>
    private void SizePanels()
    {
        var view = View!.Size;
        for (var i = 0; i < panelsList.Count; i++)
        {
            var rect = panelsList[i].RectTransform;
            if (isBuiltVertical)
            {
                var width = Share(view.X, InternalPadding.X, ExternalPadding.X);
                rect.SizeDelta = view with { X = width };
                rect.AnchoredPosition = new Vector2(ExternalPadding.X + i * (InternalPadding.X + width), 0f);
            }
            else
            {
                var height = Share(view.Y, InternalPadding.Y, ExternalPadding.Y);
                rect.SizeDelta = view with { Y = height };
                // Negative because y points upwards while the rows go down from the top.
                rect.AnchoredPosition = new Vector2(0f, -(ExternalPadding.Y + i * (InternalPadding.Y + height)));
            }

            panelsList[i].SetupScrollviewDimensions(View);
        }

        // Example: a width of 1000 for 3 panels with gap 20 and margin 30 gives (1000 - 40 - 60) /
        // 3 = 300. The panels start at 30, 350 and 670, and the last ends at 970, which leaves the
        // margin.
        float Share(float length, int gap, int margin) => (length - (panelsList.Count - 1) * gap - 2 * margin) / panelsList.Count;
    }
}
