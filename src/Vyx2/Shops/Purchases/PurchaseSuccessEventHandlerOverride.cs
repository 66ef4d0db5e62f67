using Vyx2.Quests;

namespace Vyx2.Shops;

/// <summary>Notifies quests when the player has bought an item.</summary>
public sealed class PurchaseSuccessEventHandlerOverride : PurchaseSuccessEventHandler
{
    public override void Execute(PurchaseSuccessEvent e)
    {
        if (e.OwnedItems is [var first, ..])
            FlowEvents.Raise(VYXEvents.SingleItemPurchased, first.Item.ShopItemId);
    }
}
