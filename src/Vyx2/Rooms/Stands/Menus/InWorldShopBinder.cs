using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Selects the clicked item, and puts a bought one into the avatar's hand. A bought pet walks with the player.</summary>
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
