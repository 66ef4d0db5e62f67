/*
 * Shows a shop inside a conversation and sells its items through a popup. WaitTillReady stores the
 * token, PageOpened loads the shop with it, and a click on a cell opens the popup for that item. A
 * purchase goes through OnBoughtItem to HandOver, which has CarriableController equip the item.
 * The page holds at most one popup and lets go of it on the next click and when it is disabled or
 * destroyed.
 */
using Vyx2.Quests;
using Vyx2.Shops;
using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>A complete shop as a page of a conversation. Items are bought in the same popup as at the stands.</summary>
public sealed class PhysicalShop : ZephraBehaviour, IAwaitable, IConversationPage
{
    private static readonly StaticState<string> ConfigId = new(() => "valentine_shop_config_boys");

    private CancellationToken token;
    private ShopController? shopController;
    private PhysicalShopPopup? shopPopup;
    private bool isLoaded;

    /// <summary>Name of the shop that the next such page opens.</summary>
    public static string ShopConfigId
    {
        get => ConfigId.Value;
        set => ConfigId.Value = value;
    }

    public PhysicalShopConfig? PhysicalShopConfig { get; set; }

    public void LoadDependencies() => isLoaded = true;

    public async Task WaitTillReady(CancellationToken cancellationToken)
    {
        // LoadShop uses this token later. If PageOpened ran first, the shop would load with the
        // default token, which is never cancelled.
        token = cancellationToken;
        // isLoaded says only that LoadDependencies has run, which OnStart calls. The shop itself
        // is not awaited here.
        while (!isLoaded && shopPopup?.IsFailed() != true)
            await App.Loop.NextFrame(token);
    }

    public void PageOpened() => LoadShop().Detach("PhysicalShop: Failed to load shop");

    protected override void OnStart()
    {
        LoadDependencies();
        this.Listen<ShopItemRendererClickedEvent>(OnItemRendererClicked);
    }

    protected override void OnDisabled() => CloseShopPopup();

    protected override void OnDestroyed() => CloseShopPopup();

    private async Task LoadShop()
    {
        try
        {
            shopController = await ShopUtility.OpenShop(ShopConfigId, RectTransform, isGenderSpecific: false, token);
        }
        catch (OperationCanceledException)
        {
            Log.Info("OpenShop was cancelled via token");
        }
        catch
        {
            // A page without its shop is of no use, so it is removed. The exception goes on to
            // Detach in PageOpened, whereas a cancellation is only logged.
            SceneObject.Destroy();
            throw;
        }
    }

    private void OnItemRendererClicked(ShopItemRendererClickedEvent e)
    {
        CloseShopPopup();
        // The event can also come from a cell of another shop, so the cell must lie under this
        // page's own controller. The old popup is closed in either case.
        if (shopController is null || e.ItemRenderer is not VYX2ShopInstanceItemRenderer cell || cell.GetInParents<ShopController>() != shopController)
            return;

        shopPopup = PhysicalShopPopup.Open(cell.GetItemRelation()!, shopController.CurrentColorPalettes);
        shopPopup.OnBoughtItem += OnBoughtItem;
    }

    private void CloseShopPopup()
    {
        // Unsubscribing comes first, so nothing that the popup raises while it closes can reach
        // OnBoughtItem.
        shopPopup?.OnBoughtItem -= OnBoughtItem;
        shopPopup.OrNull()?.Close();
        shopPopup = null;
    }

    private void OnBoughtItem(IItemRelation? boughtItem)
    {
        if (boughtItem is not null)
            HandOver(boughtItem).Detach("PhysicalShop: Failed to Load selected categories");
    }

    private async Task HandOver(IItemRelation boughtItem)
    {
        // For an item that can be bought only once, the shown categories are loaded again, and
        // equipping waits for that. Other items are equipped at once.
        if (boughtItem.Item.SinglePurchase)
            await shopController!.LoadItemsForSelectedCategories();
        Controllers.Get<CarriableController>().EquipAndOverrideWithNewItem(boughtItem);
    }
}
