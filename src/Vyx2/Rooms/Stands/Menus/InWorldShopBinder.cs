using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Selects what the player clicks on a menu, and puts what he buys into his hand. A pet comes along.</summary>
public sealed class InWorldShopBinder : ShopAndUGCEditorBinderBase
{
    public override void ItemRendererClicked(VYXItemRelation itemRelation) => itemRelation.Select();

    public override void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
        if (inventoryItem.HasTagId(ItemTags.Pet))
            CurrentMultiplayerChatRoom.Value?.PetController.TakeAlong(inventoryItem);
        Controllers.Get<CarriableController>().EquipAndOverrideWithNewItem(inventoryItem);
        ResetSelectionAndUsage();
    }

    protected override void ResetSelectionAndUsage() => Selection.Item = null;
}
