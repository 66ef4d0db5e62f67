using Vyx2.Analytics;
using Vyx2.Shops;

namespace Vyx2.Creations;

/// <summary>Before a home is saved: finds what its owner would have to buy, and lets him buy or remove it.</summary>
public sealed class MyHomeUnownedItemsSelectorController
{
    private const string HeadlineLocalizeKey = "VYX2_SHOP_BUYORREMOVE";

    /// <summary>Raised with whether something is still unowned.</summary>
    public event UnownedItemsSelector.CloseEvent? OnClosed;

    private IReadOnlyList<VYXItemRelation> missing = [];

    public async Task<bool> IsAnythingMissing(CancellationToken token)
    {
        var home = CurrentMyHomeEditor.Value!.Document!;
        missing = await Belongings.FindMissing(DocumentThings.In(home, (listed, own) => OnItemsBought([listed], [own])), token, byPiece: true);
        return missing.Count > 0;
    }

    /// <summary>False where there is no place for the list, which then never closes either.</summary>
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
            (shopItems, ownedItems, _, _) => OnItemsBought(shopItems, ownedItems),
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
