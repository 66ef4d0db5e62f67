/*
 * Closes all features of the type PurchaseScreen when the shop's close event arrives.
 */
using Vyx2.Core;
using Zephra.Shops;

namespace Vyx2.Shops;

public sealed class CloseVipScreenEventHandler : IEventHandler<VipShopCloseEvent>
{
    public void Execute(VipShopCloseEvent e) => FeatureManager.Instance.CloseAllFeaturesOfType(FeatureType.PurchaseScreen);
}
