/*
 * Runs one purchase at a time, from the request to the closing events. BuyItems starts Buy without
 * awaiting it, so callers learn the outcome only from the events. Buy raises a shared flag,
 * announces the beginning, awaits PurchaseMultipleItems and, however that ends, lowers the flag
 * and announces the end.
 */
using Zephra.UI;
using static Vyx2.Shops.PurchaseStepEvent;

namespace Vyx2.Shops;

/// <summary>Buys items for the shop screens. A request that comes while a purchase is running is ignored.</summary>
public static class PurchaseController
{
    private static readonly StaticState<bool> IsProcessingPurchase = new(() => false);

    public static void BuyItem(VYXItemRelation shopItem) => BuyItems([shopItem]);

    public static void BuyItems(IReadOnlyList<VYXItemRelation> shopItems)
    {
        // Buy runs synchronously up to its first unfinished await, so the flag is already set when
        // this call returns and a second click is ignored.
        if (!IsProcessingPurchase.Value)
            Buy(shopItems).Detach("Something could not be bought");
    }

    public static void DispatchPurchaseEndedEvents(IReadOnlyList<VYXItemRelation>? owned, IReadOnlyList<VYXItemRelation> unowned)
    {
        EventBus.Instance.Publish(new VYXPurchaseEvent(EventType.PurchaseEnded) { NewlyOwnedInventoryItems = owned, UnownedShopItems = unowned });
        EventBus.Instance.Publish(new BuyButtonEvent(EventType.PurchaseEnded) { NewlyOwnedInventoryItems = owned, UnownedShopItems = unowned });
    }

    private static async Task Buy(IReadOnlyList<VYXItemRelation> shopItems)
    {
        IReadOnlyList<VYXItemRelation>? bought = null;
        IsProcessingPurchase.Value = true;
        try
        {
            EventBus.Instance.Publish(new VYXPurchaseEvent(EventType.PurchaseBegan));
            EventBus.Instance.Publish(new BuyButtonEvent(EventType.PurchaseBegan));
            bought = await PurchaseMultipleItems.Execute(shopItems);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            // Cancellation skips this popup, but the end events below are still published.
            EventBus.Instance.Publish(new GenericErrorPopupEvent { Body = "ZEP_PURCHASE_WENT_WRONG" });
            throw;
        }
        finally
        {
            // Lowered before the end events, so that a handler running during them can start
            // another purchase.
            IsProcessingPurchase.Value = false;
            // The join keeps both lists in step: if A, B and C were requested and B and A came
            // back, both lists read B, A and C is left out. A refusal or an exception leaves no
            // pairs, so the whole request is reported as not bought.
            var pairs = (bought ?? []).Join(shopItems, owned => owned.ItemId, listed => listed.ItemId, (owned, listed) => (owned, listed)).ToList();
            if (pairs is [])
                DispatchPurchaseEndedEvents(owned: null, shopItems);
            else
                DispatchPurchaseEndedEvents(pairs.ConvertAll(pair => pair.owned), pairs.ConvertAll(pair => pair.listed));
        }
    }
}
