/*
 * Keeps one handler per shop configuration name, creates it when that shop is first switched to,
 * and reuses it afterwards. Initialize must run before SwitchShop, because it stores the container
 * that new handlers receive. A switch detaches the current handler's events, lets it hide, and
 * shows the next shop from the completion callback. Clicks and removals reach the binder from the
 * handler's events as well as from the event bus, and changes that make the lists stale schedule
 * one joint reload.
 */
using Vyx2.Quests;
using Zephra.Hud;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Shows one of several shops in the same place. It handles their purchases, and passes all other events in them to its binder.</summary>
public sealed class GenericShopController : ZephraBehaviour, IMinimize
{
    private readonly Dictionary<string, ShopHandlerBase> handlers = [];
    private readonly ColorPickerController colorPicker = new();
    /// <summary>
    /// Changes only when the next shop is shown, whereas currentShopConfigName changes as soon as a
    /// switch is requested. While the old shop slides out, the two therefore refer to different
    /// shops.
    /// </summary>
    private ShopHandlerBase? currentShopHandler;
    private string? currentShopConfigName;
    private RectTransform? shopContainer;
    private Transform? colorPickerContainer;
    private bool isReloadRequested;

    public event Action<GenericShopController>? Destroyed;

    /// <summary>
    /// Read when a handler is initialized, so a change affects only shops that are opened for the
    /// first time afterwards. The same holds for ExtraShopFilters.
    /// </summary>
    public bool IsGenderSpecific { get; set; }

    /// <summary>Whether a click on a colourable item opens the colour picker at once.</summary>
    public bool ShowsColorsOnClick { get; set; } = true;

    /// <summary>The tags that an item must have to be listed in any of the shops.</summary>
    [NotAuthored]
    public IReadOnlyList<string>? ExtraShopFilters { get; set; }

    [Authored]
    private ShopHandlerFactoryBase ShopHandlerFactory { get; set; } = null!;

    [Authored]
    private ShopAndUGCEditorBinderBase Binder { get; set; } = null!;

    [Authored]
    private JokerPanelControllerBase? JokerPanelController { get; set; }

    public void Initialize(RectTransform? shops, Transform? jokerPanelContainer, Transform? popupContainer = null, Transform? colorPickerParent = null)
    {
        (shopContainer, colorPickerContainer) = (shops, colorPickerParent ?? popupContainer);
        Binder.Initialize();
        Binder.ReloadShopRequest += ReloadShops;
        JokerPanelController?.Initialize(jokerPanelContainer);
        JokerPanelController?.ClickedBuyButton += PurchaseController.BuyItem;
        // Without a popup container nothing is handed out, and the popup handlers keep a null
        // controller.
        if (popupContainer is not null)
            ShareOutPopups(popupContainer);
        this.Listen<BuyOrRemoveEvent>(HandleBuyOrRemoveEvent);
        this.Listen<VYXPurchaseEvent>(HandleVYXPurchaseEvent);
        this.Listen<ShopUIEvent>(HandleShopUIEvent);
    }

    public ShopHandlerBase? GetCurrentShopHandler() => currentShopHandler;

    public void SwitchShop(string shopConfigName, bool useTween)
    {
        if (shopConfigName == currentShopConfigName)
            return;

        currentShopConfigName = shopConfigName;
        Binder.ShopChanged();
        if (currentShopHandler is null)
        {
            // No shop has to leave first, so the first one appears without a slide, whatever the
            // caller asked for.
            ShowShop(shopConfigName, useTween: false);
            return;
        }

        // A second switch during the slide runs this again on the same handler, where removing
        // absent listeners does nothing. Going from A to B and quickly on to C restarts the hiding
        // of A with a callback for C, and the callback for B is dropped.
        StopListening(currentShopHandler);
        currentShopHandler.Hide(() => ShowShop(shopConfigName, useTween), useTween);
    }

    public void Minimize() => currentShopHandler?.Minimize();

    protected override void OnDestroyed()
    {
        foreach (var handler in handlers.Values)
            handler.Dispose();
        colorPicker.Forget();
        Destroyed?.Invoke(this);
    }

    private void ShareOutPopups(Transform container)
    {
        // All popup handlers on this scene object share one controller, so that a popup from one
        // can close those of another on the same layer.
        var popups = new ShopPopupController();
        popups.Initialize(container);
        foreach (var handler in SceneObject.GetAll<IShopPopupHandler>())
            handler.PopupController = popups;
    }

    private void ShowShop(string shopConfigName, bool useTween)
    {
        var isKnown = handlers.TryGetValue(shopConfigName, out var handler);
        // The handler is stored before it is initialized, so reloads and disposal reach it while
        // it is still loading. A known handler only needs Show; a new one shows itself once its
        // shop has loaded.
        currentShopHandler = handlers[shopConfigName] = handler ??= ShopHandlerFactory.CreateShopHandler();
        handler.ItemRendererClicked += OnItemRendererClicked;
        handler.RemoveButtonClicked += Binder.RemoveButtonClicked;
        handler.BuyButtonClicked += PurchaseController.BuyItem;
        handler.CategoryChanged += Binder.CategoryChanged;
        if (isKnown)
            handler.Show(useTween);
        else
            handler.Initialize(this, shopConfigName, shopContainer, useTween);
    }

    private void StopListening(ShopHandlerBase handler)
    {
        handler.ItemRendererClicked -= OnItemRendererClicked;
        handler.RemoveButtonClicked -= Binder.RemoveButtonClicked;
        handler.BuyButtonClicked -= PurchaseController.BuyItem;
        handler.CategoryChanged -= Binder.CategoryChanged;
    }

    private void OnItemRendererClicked(VYXItemRelation item)
    {
        Binder.ItemRendererClicked(item);
        // The picker of the previous item is given up on every click, but a new one is requested
        // only for a colourable item that the player doesn't own.
        colorPicker.Forget();
        if (ShowsColorsOnClick && item.IsColorable() && !item.IsOwned())
            colorPicker.Show(ugcElement: null, item, ShopTabs.DefaultPalettes(), colorPickerContainer, hideCloseButton: true, allowCustomColor: true);
    }

    private void HandleBuyOrRemoveEvent(BuyOrRemoveEvent e)
    {
        if (e.ShopItem is null)
            return;

        switch (e.Type)
        {
            case BuyOrRemoveEvent.EventType.ItemBoughtWithOldBuyOrRemoveSystem:
                HandleItemBought(e.InventoryItemFromOldBuyOrRemoveSystem!, e.ShopItem);
                ReloadShops();
                break;
            case BuyOrRemoveEvent.EventType.ItemRemoved:
                Binder.RemoveAndReplace(e.ShopItem);
                break;
            // A click on an item that the binder doesn't list matches no case and is ignored.
            case BuyOrRemoveEvent.EventType.ItemRendererClicked when Binder.IsListed(e.ShopItem):
                OnItemRendererClicked(e.ShopItem);
                break;
        }
    }

    private void HandleVYXPurchaseEvent(VYXPurchaseEvent e)
    {
        if (e is not { NewlyOwnedInventoryItems: { } bought, UnownedShopItems: { } listed })
            return;

        // Items are paired by position, so both lists must be in the same order.
        foreach (var (inventoryItem, shopItem) in bought.Zip(listed))
            HandleItemBought(inventoryItem, shopItem);
        if (bought.Any(item => item.Item.SinglePurchase))
            ReloadShops();
    }

    private void HandleItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
        // The owned item takes over the state of the shop item. The flag must be copied before it
        // is cleared, and the binder is told last so that it sees the final state.
        inventoryItem.IsUsed = shopItem.IsUsed;
        shopItem.IsUsed = false;
        if (shopItem.IsSelected)
            inventoryItem.Select();
        Binder.ItemBought(inventoryItem, shopItem);
        EventBus.Instance.Publish(new CloseColorPickerViewEvent());
    }

    private void HandleShopUIEvent(ShopUIEvent e)
    {
        // Handlers publish this type when they start to slide. Without the return it would count
        // as "not Show" and hide all the shops.
        if (e.Type == ShopUIEvent.EventType.TweenBegan)
            return;

        var isVisible = e.Type == ShopUIEvent.EventType.Show;
        foreach (var handler in handlers.Values)
            handler.SetVisibility(isVisible);
        JokerPanelController?.ForceVisibility(isVisible);
    }

    private void ReloadShops()
    {
        // The flag is set before the first await, so further requests in the same frame add
        // nothing: two purchases in one frame reload each shop once.
        if (!isReloadRequested)
            ReloadAtEndOfFrame().Detach("The shops are out of date");
    }

    private async Task ReloadAtEndOfFrame()
    {
        isReloadRequested = true;
        await App.Loop.EndOfFrame(Lifetime);
        // Cleared before the reloads, so that a request made during them schedules another round
        // instead of being lost.
        isReloadRequested = false;
        foreach (var handler in handlers.Values)
            handler.Reload();
    }
}
