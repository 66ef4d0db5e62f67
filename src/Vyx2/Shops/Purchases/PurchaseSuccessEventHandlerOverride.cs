using Vyx2.Quests;
using Vyx2.Rooms;

namespace Vyx2.Shops;

/// <summary>Passes the first item of a purchase on to the flows of quests. A new pet walks with the player at once.</summary>
public sealed class PurchaseSuccessEventHandlerOverride : PurchaseSuccessEventHandler
{
    public override void Execute(PurchaseSuccessEvent e)
    {
        if (e.OwnedItems is [var first, ..])
            FlowEvents.Raise(VYXEvents.SingleItemPurchased, first.Item.ShopItemId);
        if (e.OwnedItems.OfType<VYXItemRelation>().LastOrDefault(static item => item.HasTagId(ItemTags.Pet)) is { } pet)
            ChatroomPetController.TakeAlong(pet);
    }
}
