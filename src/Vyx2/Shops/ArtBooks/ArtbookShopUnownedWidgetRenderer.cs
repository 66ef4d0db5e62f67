using Vyx2.Account;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The cell of a widget, which only members may place.</summary>
public sealed class ArtbookShopUnownedWidgetRenderer : ArtbookShopUnownedItemRenderer
{
    public override bool IsVipItem() => true;

    protected override void DispatchClickEvent()
    {
        if (Current.Profile is { IsMember: true })
            base.DispatchClickEvent();
        else
            EventBus.Instance.Publish(new BuyVipGatingEvent(BuyVipGatingEventType.BUY_VIP_ITEM_NON_VIP, isSoftCurrency: true, 0m) { Wanted = (Model as VYXItemRelation)?.DisplayName() ?? "" });
    }
}
