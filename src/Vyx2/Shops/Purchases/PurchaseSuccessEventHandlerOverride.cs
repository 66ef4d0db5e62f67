using Vyx2.Quests;

namespace Vyx2.Shops;

/// <summary>Lets quests hear of what the player has bought.</summary>
public sealed class PurchaseSuccessEventHandlerOverride : PurchaseSuccessEventHandler
{
    public override void Execute(PurchaseSuccessEvent e)
    {
        if (e.OwnedItems is [var first, ..])
            FlowEvents.Raise(VYXEvents.SingleItemPurchased, first.Item.ShopItemId);
    }
}
