/*
 * Loads a shop's listings and lets the player buy them one at a time. SetupComponents starts Open,
 * which fetches the listings, waits for the nested layouts and then calls SetupUI to fill the
 * cells. A click goes through TryShowPurchasePopupForItem to OpenShopPopup, and the events of the
 * popup come back to this class. They switch itemIsBeingBought, call HandleBoughtItem and then
 * either close the stand or refresh the owned marks.
 */
using Vyx2.Account;
using Vyx2.Shops;
using Zephra.Net;
using Zephra.Shops;
using Zephra.UI;

namespace Vyx2.Rooms;

/// <summary>The screen of a stand in a room. It shows up to ten items of a shop; a click on one opens a <see cref="PhysicalShopPopup"/>.</summary>
public abstract class ChatroomShopBase(string layoutId, string shopLookUpId) : StandScreen(layoutId)
{
    private const int CellCount = 10;
    private const int PageSize = 100;

    /// <summary>
    /// Filled by SetupUI. It can be shorter than the list of items, since places missing from the
    /// layout are skipped.
    /// </summary>
    private readonly List<StandCell> cells = [];
    /// <summary>
    /// True from the start of a purchase until it succeeds or fails. Opening another popup
    /// meanwhile would unsubscribe from the running purchase, and its result would be lost.
    /// </summary>
    private bool itemIsBeingBought;

    /// <summary>The items of the shop, or null until they have loaded.</summary>
    protected IReadOnlyList<IItemRelation>? ItemRelations { get; private set; }

    /// <summary>
    /// Still refers to the last popup after the player has closed that one with its own button, so
    /// it may point to a destroyed object.
    /// </summary>
    protected PhysicalShopPopup? ShopPreviewPopup { get; private set; }

    protected virtual bool CloseShopAfterPurchase => true;

    public virtual string GetShopLookUpId() => shopLookUpId;

    protected static Task<bool> IsOwned(IItemRelation item, CancellationToken token) =>
        Services.Require<IManagedInventoryService>().HasPurchasedItem(item.Item.Id!, Current.Profile!.Id!, gameId: null, token);

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Not awaited, so the stand appears before its items do.
        Open(Lifetime).Detach("Failed to load shop");
    }

    protected virtual void SetupUI()
    {
        foreach (var (index, item) in ItemRelations!.Take(CellCount).Index())
        {
            // A missing place drops only its own item. Without item3 in the layout, the item at
            // index 2 is not shown, and index 3 still goes to item4.
            if (StandCell.Find(this, index + 1) is not { } cell)
                continue;

            // The index starts at 0 and refers to ItemRelations, while the number of the place
            // starts at 1.
            cell.Show((VYXItemRelation)item, onClicked: () => TryShowPurchasePopupForItem(index));
            cells.Add(cell);
        }

        MarkOwnedItems();
    }

    protected virtual void TryShowPurchasePopupForItem(int itemIndex)
    {
        // While ItemRelations is null, the comparison is false and nothing opens.
        if (!itemIsBeingBought && itemIndex < ItemRelations?.Count)
            OpenShopPopup((VYXItemRelation)ItemRelations[itemIndex]);
    }

    protected virtual void OpenShopPopup(VYXItemRelation shopListing)
    {
        // Must come first, because it detaches the handlers from the previous popup before the
        // property is overwritten.
        CloseShopPopup();
        ShopPreviewPopup = PhysicalShopPopup.Open(shopListing, ShopTabs.DefaultPalettes());
        ShopPreviewPopup.OnItemIsBeingBought += OnItemIsBeingBought;
        ShopPreviewPopup.OnPurchaseFailed += OnPurchaseFailed;
        ShopPreviewPopup.OnBoughtItem += OnBoughtItem;
    }

    protected virtual void CloseShopPopup()
    {
        if (ShopPreviewPopup is not { } popup)
            return;

        // Cleared before Close, so that a nested call of this method returns early.
        ShopPreviewPopup = null;
        popup.OnItemIsBeingBought -= OnItemIsBeingBought;
        popup.OnPurchaseFailed -= OnPurchaseFailed;
        popup.OnBoughtItem -= OnBoughtItem;
        // The popup may already be gone, for instance through its back button.
        popup.OrNull()?.Close();
    }

    /// <summary>Called after a purchase. The item is null if the player lacks the membership or the money.</summary>
    protected virtual void HandleBoughtItem(IItemRelation? ownedItem)
    {
    }

    protected override void OnDisposed()
    {
        // The popup is opened through the UIManager and not as a part of the stand, so it has to
        // be closed here.
        CloseShopPopup();
        base.OnDisposed();
    }

    /// <summary>Loads and shows the shop's items. If that fails, shows an error and closes the stand.</summary>
    private async Task Open(CancellationToken token)
    {
        try
        {
            await LoadShopItems(token);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation is filtered out above, so it brings up no error popup.
            EventBus.Instance.Publish(new GenericErrorPopupEvent());
            Close();
            throw;
        }
    }

    private async Task LoadShopItems(CancellationToken token)
    {
        var shop = await Services.Require<IManagedShopService>().LookUpShop(GetShopLookUpId(), gameId: null, token);
        ItemRelations = await Services.Require<IManagedListingService>().GetShopListingsAsync(shop.Id!, tagIds: null, page: 1, PageSize, token);
        // Cells are looked up by name inside nested layouts, so SetupUI would miss those that have
        // not loaded yet.
        await UntilPartsHaveLoaded(token);
        SetupUI();
    }

    /// <summary>Marks items that can be bought only once and that the player already owns.</summary>
    private void MarkOwnedItems()
    {
        // Each cell is checked in a task of its own, so one failed request does not keep the
        // others from being marked. This runs again after a purchase that leaves the stand open.
        foreach (var cell in cells.Where(cell => cell.Item.Item.SinglePurchase))
            Mark(cell, Lifetime).Detach("A stand does not know what the player owns");

        static async Task Mark(StandCell cell, CancellationToken token)
        {
            if (await IsOwned(cell.Item, token))
                cell.MarkAsOwned();
        }
    }

    private void OnItemIsBeingBought() => itemIsBeingBought = true;

    private void OnPurchaseFailed() => itemIsBeingBought = false;

    private void OnBoughtItem(IItemRelation? ownedItem)
    {
        itemIsBeingBought = false;
        HandleBoughtItem(ownedItem);
        // A null item means that nothing was bought, so the stand stays open even if
        // CloseShopAfterPurchase is true.
        if (CloseShopAfterPurchase && ownedItem is not null)
            Close();
        else
            MarkOwnedItems();
    }
}
