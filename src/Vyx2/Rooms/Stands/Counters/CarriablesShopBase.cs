using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>A stand that puts each bought item into the avatar's hand and stays open.</summary>
public abstract class CarriablesShopBase(string layoutId, string shopLookUpId) : ChatroomShopBase(layoutId, shopLookUpId)
{
    protected override bool CloseShopAfterPurchase => false;

    protected override void HandleBoughtItem(IItemRelation? ownedItem) => Controllers.Get<CarriableController>().EquipAndOverrideWithNewItem(ownedItem);
}
