using Vyx2.Analytics;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Finds the items in a home that its owner has not bought, and lets him buy or remove them before he saves.</summary>
public sealed class MyHomeUnownedItemsSelectorController
{
    private const string HeadlineLocalizeKey = "VYX2_SHOP_BUYORREMOVE";

    /// <summary>Raised when the list is closed, with whether some items are still not owned.</summary>
    public event UnownedItemsSelector.CloseEvent? OnClosed;

    private IReadOnlyList<VYXItemRelation> missing = [];

    public async Task<bool> IsAnythingMissing(CancellationToken token)
    {
        var home = CurrentMyHomeEditor.Value!.Document!;
        missing = await Belongings.FindMissing(DocumentThings.In(home, (listed, own) => OnItemsBought([listed], [own])), token, byPiece: true);
        return missing.Count > 0;
    }

    /// <summary>Shows the list. Returns false if the editor has no place for it; then <see cref="OnClosed"/> is never raised.</summary>
    public bool Show(UnownedItemsSelector.CloseEvent onClosed)
    {
        if (CurrentMyHomeEditor.EditorUi is not { } frame)
            return false;

        OnClosed = onClosed;
        var selector = UnownedItemsSelector.Open(
            typeof(UnownedItemsRendererFactory),
            frame.UnownedItemsSelectorContainer,
            [.. missing.Select(item => new ItemSelectorModel(item, canBeRemoved: true))],
            (item, _) => OnItemRemoved(item),
            (shopItems, ownedItems, _) => OnItemsBought(shopItems, ownedItems),
            OnSelectorClosed,
            HeadlineLocalizeKey,
            new UnownedItemsSelectorQuillfenTracker(nameof(QuillfenFeatureName.buy_or_remove), nameof(QuillfenFeatureName.my_home_editor)));
        (selector.AutoCloseWhenNoMoreUnownedItemsInList, selector.RemoveItemFromListWhenRemoved) = (true, true);
        return true;
    }

    private static void OnItemRemoved(VYXItemRelation item) =>
        EventBus.Instance.Publish(new BuyOrRemoveEvent(BuyOrRemoveEvent.EventType.ItemRemoved) { ShopItem = item });

    private static void OnItemsBought(IReadOnlyList<VYXItemRelation> shopItems, IReadOnlyList<VYXItemRelation> ownedItems)
    {
        foreach (var (shopItem, owned) in shopItems.Zip(ownedItems))
            EventBus.Instance.Publish(new BuyOrRemoveEvent(BuyOrRemoveEvent.EventType.ItemBoughtWithOldBuyOrRemoveSystem) { ShopItem = shopItem, InventoryItemFromOldBuyOrRemoveSystem = owned });
    }

    private void OnSelectorClosed(bool listStillContainsUnownedItems)
    {
        var closed = OnClosed;
        OnClosed = null;
        closed?.Invoke(listStillContainsUnownedItems);
    }
}
