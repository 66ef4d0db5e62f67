/*
 * Combines the wearable shop cell with the creator's generic layout and basket. A click opens the
 * item panel, puts the item in the basket in place of one of the same type, switches the selection
 * and finally lets the base class publish its click event.
 */
using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A cell of the avatar creator's shop, used if a <see cref="Zephra.Shops.ShopController"/> shows that shop.</summary>
public sealed class AvatarCreatorItemRenderer : WearableShopItemRendererUnowned
{
    protected override PartIds Parts { get; } = new(GenericShopCell.ButtonId, GenericShopCell.SnapshotId);

    public override string GetResourceId() => GenericShopCell.ResourceId;

    public bool HasJokerPanel() => GetShopItemRendererStateController()?.AvatarItemHasJokerPanel() == true;

    public void AddItemToBasket()
    {
        if (GetItemRelation() is { } item)
            AvatarCreatorCell.AddToBasket(item);
    }

    protected override void SetupComponents()
    {
        base.SetupComponents();
        // Runs after the base setup, so this controller, which also protects top, bottom and
        // shoes, is the one that stays.
        StateController = AvatarCreatorCell.KeepDressed(GenericShopCell.CreateStateController(this));
    }

    protected override void Click()
    {
        if (GetItemRelation() is { } item)
            AvatarCreatorCell.OpenItemPanel(item);
        AddItemToBasket();
        DressingRoomSwitchItemSelected.ExecuteSwitchSelection(this);
        base.Click();
    }

    protected override UIBase? GetTagContainer() => GetComponentById(GenericShopCell.TagContainerId);
}
