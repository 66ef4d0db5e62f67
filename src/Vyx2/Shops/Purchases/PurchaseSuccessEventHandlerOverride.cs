using Vyx2.Quests;

namespace Vyx2.Shops;

/// <summary>Passes the first item of a purchase on to the flows of quests.</summary>
public sealed class PurchaseSuccessEventHandlerOverride : PurchaseSuccessEventHandler
{
    public override void Execute(PurchaseSuccessEvent e)
    {
        if (e.OwnedItems is [var first, ..])
            FlowEvents.Raise(VYXEvents.SingleItemPurchased, first.Item.ShopItemId);
    }
}
