/*
 * Runs a shop screen from opening to disposal. Open stores the settings and makes the shop
 * current; once the layout has loaded, Initialize binds the basket, builds the tabs, finds the
 * elements and starts the grid. A chosen tab or subcategory goes to ShopTabs, and
 * LoadItemsForSelectedCategories then gives its data provider to the models object that the grid
 * reads. Several steps after an await check again whether the shop is still open or the selection
 * still holds. Shops can open over one another, so disposal hands the current shop and basket
 * back.
 */
using Zephra.UI;

namespace Zephra.Shops;

/// <summary>The screen of a shop, built from its <see cref="ShopConfig"/>: tabs, a bar of subcategories and an endless grid of items.</summary>
public sealed class ShopController : UILoadable
{
    private const string DefaultResourceId = "shop_clean_base_ui";
    private const string DefaultScreenId = "32d221b6-a471-4437-8857-2d0ccc92ae08";

    private static readonly ElementIds DefaultIds = new(
        Categories: "b7d085be-4945-4e97-bf4b-da0fbc28c73b",
        SubCategories: "79ddcf10-b3a4-4fc0-a406-ec64a4ab6b58",
        Grid: "5d40f462-67ac-4a5b-a180-06921fdbea24",
        SubCategoryContainer: "631bb0f8-b56f-4a01-b939-67ca3f9cb66b");

    /// <summary>
    /// Shared by all shops and not cleared when one closes, so Basket can still give the basket of
    /// a closed shop.
    /// </summary>
    private static readonly StaticState<BasketModel?> LastBasket = new(() => null);
    private static readonly StaticState<Action<BasketModel>?> BasketReceivers = new(() => null);

    private readonly CancellationTokenSource work = new();
    private readonly ShopRendererModelProvider models = new();
    private readonly ShopTabs tabs;
    private ShopConfig shopData = null!;
    private ShopBasketBinding? basketBinding;
    /// <summary>
    /// The selection last announced. It prevents a second announcement of the same one and reveals
    /// loads that have been overtaken.
    /// </summary>
    private ShopCategoryEventData? reported;
    private ShopControllerSubCategories? subCategoryBar;
    private ItemList? categoryList;
    private ItemList? subCategoryList;
    private ItemGridUI? grid;
    /// <summary>
    /// Remembers that this shop has published the toggle event, so OnDisposed publishes it once
    /// more to undo it.
    /// </summary>
    private bool hasToggledCurrencyBar;

    /// <summary>The shop that was current when this one opened. It becomes current again if it is still open when this one closes.</summary>
    private ShopController? beneath;

    /// <summary>The layout's own text key for the hint of an empty grid, which is restored after a tab with its own text.</summary>
    private string? usualHint;

    public ShopController()
    {
        tabs = new ShopTabs(ShopCategorySelected, ShopSubCategorySelected);
        // Loading can fail or recover outside the methods here, so the messages over the grid also
        // follow HasFailed.
        models.PropertyChanged += (_, e) =>
        {
            if (e.PropertyName == nameof(models.HasFailed))
                ShowWhyGridIsEmpty();
        };
    }

    public static event Action<BasketModel> BasketChanged
    {
        add => BasketReceivers.Value += value;
        remove => BasketReceivers.Value -= value;
    }

    public event Action? OnShopInitialized;

    /// <summary>Raised for clicks on this shop's cells only.</summary>
    public event Action<ShopItemRendererEvent>? OnItemRendererClicked;

    /// <summary>
    /// Raised before the items of a new selection are loaded, and not for a reload of the same
    /// selection.
    /// </summary>
    public event Action<ShopCategoryEventData>? OnCategoryChanged;

    /// <summary>The basket of the current shop, or else of the last one that had a basket.</summary>
    public static BasketModel? Basket => LastBasket.Value;

    /// <summary>
    /// True from the end of Initialize until disposal, so code that resumes after an await also
    /// uses it to see whether the shop is still open.
    /// </summary>
    public bool IsInitialized { get; private set; }

    /// <summary>Ends when the tabs have been built, or fails if that is impossible. Valid once the layout has loaded.</summary>
    public Task Initialization { get; private set; } = Task.CompletedTask;

    public ShopModel ShopModel { get; private set; } = new();

    public ShopCategoryModel? SelectedCategoryModel => tabs.Selected;

    public RectTransform? CategoryListTransform { get; private set; }

    /// <summary>
    /// A tab whose palettes are null or empty gets the default ones.
    /// </summary>
    public ColorPalette[] CurrentColorPalettes => tabs.Selected?.Category.ColorPalettes is [_, ..] own ? own : ShopTabs.DefaultPalettes();

    /// <param name="shopConfig">The settings of the shop to open.</param>
    /// <param name="container">The part of a screen that the shop fills.</param>
    /// <param name="globalFilters">Tags that every item must have.</param>
    /// <param name="beginLoadImmediately">If false, the grid stays empty until <see cref="LoadItemsForSelectedCategories"/> is called.</param>
    /// <param name="shopModel">Further settings, such as whose inventory is shown.</param>
    public static ShopController Open(
        ShopConfig shopConfig, RectTransform container, string[]? globalFilters = null, bool beginLoadImmediately = true, ShopModel? shopModel = null)
    {
        ArgumentNullException.ThrowIfNull(shopConfig);
        // A shop with its own layout is opened by resource id alone, with an empty screen id;
        // otherwise both defaults are used.
        var (id, resourceId) = string.IsNullOrEmpty(shopConfig.LoadableId) ? (DefaultScreenId, DefaultResourceId) : ("", shopConfig.LoadableId);
        var controller = Managers.UIManager.OpenInside<ShopController>(container, id, resourceId, dontDestroy: true);
        return Open(controller, shopConfig, globalFilters, beginLoadImmediately, shopModel);
    }

    /// <summary>Turns a screen that the caller has already opened into a shop.</summary>
    public static ShopController Open(
        ShopController controller, ShopConfig shopConfig, string[]? globalFilters = null, bool beginLoadImmediately = true, ShopModel? shopModel = null)
    {
        ArgumentNullException.ThrowIfNull(shopConfig);
        controller.shopData = shopConfig;
        controller.ShopModel = (shopModel ?? new ShopModel()).Apply(shopConfig, globalFilters);
        controller.Loaded += _ =>
        {
            // The task is kept so that LoadItemsForSelectedCategories can await it, and detached
            // because this event handler cannot.
            controller.Initialization = controller.Initialize(beginLoadImmediately, controller.work.Token);
            controller.Initialization.Detach($"The shop {shopConfig.Name} did not open");
        };
        // Must be read before the next line overwrites it, or the shop would remember itself as
        // the one beneath.
        controller.beneath = Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>();
        Managers.GlobalValuesManager.Set<CurrentShopController>(controller);
        return controller;
    }

    public ShopConfig GetShopConfig() => shopData;

    public void SelectFirstCategory()
    {
        if (tabs.Categories is [var first, ..])
            ShopCategorySelected(first);
    }

    /// <summary>Shows the selected tab from its first page. If the shop is still opening, waits for that first.</summary>
    public async Task LoadItemsForSelectedCategories()
    {
        // If opening failed, its exception comes out here too. Before the layout has loaded, the
        // task is a completed one and the IsInitialized check below ends the call.
        await Initialization;
        if (grid is null || tabs.Selected is not { } category || !IsInitialized)
            return;

        var selection = new ShopCategoryEventData(category, tabs.SelectedSub);
        // Records compare by value, so choosing the same tab again reloads it without raising the
        // event.
        if (selection != reported)
        {
            reported = selection;
            OnCategoryChanged?.Invoke(selection);
        }

        await models.SetDataProvider(tabs.SelectedProvider!);
        // Another tab may have been chosen during the wait. If A is chosen and then B, A's call
        // finds B in the reported field and stops, leaving the grid to B's call.
        if (!IsInitialized || selection != reported)
            return;

        ShowWhyGridIsEmpty();
        // A tab can have its own columns and rows, so they are set before the grid starts again.
        SetDimensions(category);
        grid.Restart();
    }

    protected override void OnAwake()
    {
        base.OnAwake();
        this.Listen<ShopItemRendererEvent>(HandleItemRendererEvent);
        Managers.DeviceStateManager.OnDimensionsChanged += OnDimensionsChanged;
    }

    protected override void OnDisposed()
    {
        if (hasToggledCurrencyBar)
            EventBus.Instance.Publish(new ToggleSpecialCurrencyBarEvent());
        tabs.Select(null);
        // Cleared before the cancellation, so code that resumes because of it already sees a
        // closed shop.
        IsInitialized = false;
        work.Cancel();
        models.CancelPageRequest();
        basketBinding?.Dispose();
        // Acts only if this shop is still the current one. If B opened over A and closes first, A
        // becomes current again; if A closed first, B stays current, and closing B later leaves
        // null.
        if (Managers.GlobalValuesManager.Get<CurrentShopController, ShopController>() == this)
            Managers.GlobalValuesManager.Set<CurrentShopController>(beneath is { IsInitialized: true } ? beneath : null);
        beneath = null;
        // Has to follow the lines above, because it reads which shop is current now.
        LeaveBasketToCurrentShop();
        Managers.GlobalValuesManager.Set<TargetContainerUI>(null);
        Managers.DeviceStateManager.OnDimensionsChanged -= OnDimensionsChanged;
        base.OnDisposed();
    }

    /// <summary>
    /// Otherwise the shop that is current now would not learn what is bought in it, would show other favourites, and would still offer what was
    /// bought here.
    /// </summary>
    private void LeaveBasketToCurrentShop()
    {
        var values = Managers.GlobalValuesManager;
        var left = values.Get<CurrentBasket, BasketModel>();
        // Nothing changes if a basket other than this shop's has become current, if there is no
        // current shop with a basket, or if both shops share one basket.
        if (left != basketBinding?.Basket || values.Get<CurrentShopController, ShopController>() is not { basketBinding.Basket: { } basket } current || basket == left)
            return;

        values.Set<CurrentBasket>(basket);
        Announce(basket);
        current.Refresh();
    }

    private static void Announce(BasketModel basket)
    {
        // Stored before the receivers are called, so they already find the new basket in the
        // Basket property.
        LastBasket.Value = basket;
        BasketReceivers.Value?.Invoke(basket);
    }

    /// <summary>
    /// The order matters: the elements are filled from the tabs that InitializeShopData builds. If
    /// either step throws or is cancelled, IsInitialized stays false and Refresh and size changes
    /// have no effect.
    /// </summary>
    private async Task Initialize(bool loadImmediately, CancellationToken ct)
    {
        grid?.Restart();
        await InitializeShopData(ct);
        await InitializeElements(loadImmediately, ct);
        IsInitialized = true;
        OnShopInitialized?.Invoke();
    }

    private async Task InitializeShopData(CancellationToken ct)
    {
        // Comes first, so unusable settings raise an error before the current basket is replaced.
        ShopTabs.ThrowIfUnusable(shopData);
        basketBinding?.Dispose();
        // Both kinds of purchase lead to the same Refresh, since either can change what the grid
        // should offer.
        basketBinding = ShopBasketBinding.Bind(shopData, Refresh, Refresh);
        if (basketBinding is not null)
            Announce(basketBinding.Basket);

        await tabs.Build(shopData, ShopModel, ct);
        // Selects the first tab, or none if the shop has no tabs.
        tabs.Select(tabs.Categories.FirstOrDefault());
        hasToggledCurrencyBar = shopData.ShowSpecialCurrencyBar;
        if (hasToggledCurrencyBar)
            EventBus.Instance.Publish(new ToggleSpecialCurrencyBarEvent());
    }

    private async Task InitializeElements(bool loadImmediately, CancellationToken ct)
    {
        // A custom layout has its own element ids, which come from the settings; the built-in ids
        // fit only the default layout.
        FindElements(string.IsNullOrEmpty(shopData.LoadableId)
            ? DefaultIds
            : new ElementIds(shopData.CategoryListId, shopData.SubCategoryListId, shopData.ShopItemListId, shopData.SubCategoryContainerId));
        if (grid is null)
        {
            Report.Error("The layout of the shop has no list for its things");
            return;
        }

        grid.SetScrollDirection(shopData.Direction);
        grid.SetExternalPadding(shopData.ExternalPadding);
        grid.SetInternalPadding(shopData.InternalPadding);
        if (categoryList is not null)
        {
            categoryList.SetItemRendererType(OrElse(shopData.CategoryFactory, nameof(ShopCategoryRendererFactory)));
            await categoryList.SetItemModels(tabs.Categories, rebuild: true);
            // SetItemModels gets no token, so a shop that closed during the wait is noticed only
            // here.
            ct.ThrowIfCancellationRequested();
        }

        UpdateSubCategories();
        // If loading is put off, the grid starts without a data provider from here and waits for
        // LoadItemsForSelectedCategories.
        var isLoading = loadImmediately && tabs.Selected is not null;
        if (isLoading)
        {
            // Awaited before the grid starts, so the count is known when the messages for an empty
            // grid are chosen.
            await models.SetDataProvider(tabs.SelectedProvider!, ct);
            ct.ThrowIfCancellationRequested();
            ShowWhyGridIsEmpty();
        }

        SetDimensions(isLoading ? tabs.Selected : null);
        grid.Initialize(models, new ShopRendererTypeProvider(models, shopData.RendererFactory));
    }

    /// <summary>
    /// Chooses between three elements. No items without a failure shows "Nothing", no items after a
    /// failure shows "Trouble", and "More" needs HintsAtMore and at most one row: with 4 columns, 3
    /// items show it and 5 do not.
    /// </summary>
    private void ShowWhyGridIsEmpty()
    {
        GetComponentByName<UIBase>("Nothing")?.SceneObject.SetActive(models.Count == 0 && !models.HasFailed);
        SayWhereToFindItems();
        GetComponentByName<UIBase>("Trouble")?.Visible = models.Count == 0 && models.HasFailed;
        GetComponentByName<UIBase>("More")?.SceneObject.SetActive(shopData.HintsAtMore && models.Count > 0 && models.Count <= shopData.ColumnsOf(tabs.Selected?.Category));
    }

    private void SayWhereToFindItems()
    {
        // The tab's own text comes first, then the shop's.
        var words = tabs.Selected?.Category.EmptyText is { Length: > 0 } own ? own : shopData.EmptyText;
        // With no text to show and none shown before, the layout's hint is still untouched and
        // needs no restoring.
        if ((words.Length == 0 && usualHint is null) || GetComponentByName<TextUI>("Hint") is not { } hint)
            return;

        // Saved only once, before the first overwrite; later the hint may hold a tab's text
        // instead of the layout's own.
        usualHint ??= hint.GetKey();
        hint.SetLocalizeKey(words.Length > 0 ? words : usualHint);
    }

    private void FindElements(ElementIds ids)
    {
        // Both hints stay hidden until a load shows whether they apply.
        GetComponentByName<UIBase>("Nothing")?.SceneObject.SetActive(false);
        GetComponentByName<UIBase>("More")?.SceneObject.SetActive(false);
        var categories = TryGetComponentById<ItemListUI>(ids.Categories);
        (CategoryListTransform, categoryList) = (categories?.RectTransform, categories?.GetItemList());
        subCategoryList = TryGetComponentById<ItemListUI>(ids.SubCategories)?.GetItemList();
        subCategoryList?.SetItemRendererType(OrElse(shopData.SubCategoryFactory, nameof(ShopSubCategoryRendererFactory)));
        grid = TryGetComponentById<ItemGridUI>(ids.Grid);
        // The subcategory bar is optional and needs both its container and a parent of the grid.
        // An existing bar is kept if this runs again.
        if (grid is null)
            Report.Error("Could not find ItemGrid with id " + ids.Grid);
        else if (TryGetComponentById<UIBase>(ids.SubCategoryContainer) is { } container && grid.ParentUIBase is { } parent)
            subCategoryBar ??= new ShopControllerSubCategories(container, parent.RectTransform);
    }

    private static string OrElse(string? factory, string standard) => string.IsNullOrEmpty(factory) ? standard : factory;

    private void UpdateSubCategories()
    {
        // No selected tab counts as no subcategories. The bar is then disabled and the list keeps
        // its earlier rows.
        var children = tabs.Selected?.SubCategories ?? [];
        subCategoryBar?.SetEnabled(children.Count > 0);
        if (children.Count > 0)
            subCategoryList?.SetItemModels(children, rebuild: true).Detach("A shop shows no subcategories");
    }

    private void OnDimensionsChanged(PixelSize size)
    {
        // Before that the grid may not exist yet, and InitializeElements sets the dimensions
        // itself.
        if (IsInitialized)
            SetDimensions(tabs.Selected);
    }

    /// <summary>
    /// Needs the grid, so callers must run only after FindElements has found it.
    /// </summary>
    private void SetDimensions(ShopCategoryModel? category) =>
        grid!.SetDimensions(new IntVector2(shopData.ColumnsOf(category?.Category), shopData.RowsOf(category?.Category)));

    private void ShopCategorySelected(ShopCategoryModel? model)
    {
        if (model is null)
        {
            Report.Error("A category was chosen that is not in the shop");
            return;
        }

        // Must come first, because the two calls below read the selected tab.
        tabs.Select(model);
        UpdateSubCategories();
        Reload();
    }

    private void ShopSubCategorySelected(ShopCategoryModel? model)
    {
        if (model is null)
        {
            Report.Error("A subcategory was chosen that is not in the shop");
            return;
        }

        // The tab stays the same, so the bar needs no update.
        tabs.SelectSub(model);
        Reload();
    }

    private void Reload() => LoadItemsForSelectedCategories().Detach("A shop shows no items");

    /// <summary>
    /// Returns void to fit the Action callbacks of ShopBasketBinding, so no caller can await it or
    /// catch its exceptions.
    /// </summary>
    private async void Refresh()
    {
        if (!IsInitialized)
            return;

        await models.Refresh();
        // The shop may have closed while the items were fetched.
        if (IsInitialized)
            ShowWhyGridIsEmpty();
    }

    private void HandleItemRendererEvent(ShopItemRendererEvent e)
    {
        // The event arrives for cells of all open shops; only cells that have this shop among
        // their parents are passed on.
        if (e.ItemRenderer.GetInParents<ShopController>() == this)
            OnItemRendererClicked?.Invoke(e);
    }

    private sealed record ElementIds(string Categories, string SubCategories, string Grid, string SubCategoryContainer);
}
