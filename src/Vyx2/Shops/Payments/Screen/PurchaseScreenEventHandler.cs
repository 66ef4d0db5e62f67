/*
 * Answers a request for the VIP shop by recording the sender in the analytics path, then opening
 * the purchase screen on the requested tab.
 */
using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class PurchaseScreenEventHandler : IEventHandler<VipShopOpenEvent>
{
    public void Execute(VipShopOpenEvent e)
    {
        Managers.AnalyticsPathManager.TraversePath("vip", e.Sender, "client");
        FeatureManager.Instance.OpenFeature(FeatureType.PurchaseScreen, new PurchaseScreenPayload(e.ShopType, e.Sender));
    }
}
