using Vyx2.Quests;
using Vyx2.Shop;

namespace Vyx2.Flow;

/// <summary>Lets quests hear of what the player has bought.</summary>
public sealed class PurchaseSuccessEventHandlerOverride : PurchaseSuccessEventHandler
{
    public override void Execute(PurchaseSuccessEvent e)
    {
        if (e.OwnedItems is [var first, ..])
            FlowEvents.Raise(VYXEvents.SingleItemPurchased, first.Item.ShopItemId);
    }
}
