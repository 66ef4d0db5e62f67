using Vyx2.Shops;

namespace Vyx2.Rooms;

/// <summary>Selects the clicked item, and puts a bought one into the avatar's hand.</summary>
public sealed class InWorldShopBinder : ShopAndUGCEditorBinderBase
{
    public override void ItemRendererClicked(VYXItemRelation itemRelation) => itemRelation.Select();

    public override void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
        Controllers.Get<CarriableController>().EquipAndOverrideWithNewItem(inventoryItem);
        ResetSelectionAndUsage();
    }

    protected override void ResetSelectionAndUsage() => Selection.Item = null;
}
