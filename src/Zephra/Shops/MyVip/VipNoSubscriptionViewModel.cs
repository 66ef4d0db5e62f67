/*
 * Fills the membership popup with the expiry date and a button that leads to the VIP packages in
 * the shop. WithContext sets the texts first.
 */
using Zephra.Assets;
using Zephra.Social;

namespace Zephra.Shops;

/// <summary>Tells a member without a subscription when his membership ends.</summary>
public sealed class VipNoSubscriptionViewModel(ILocalizationManager texts, IEventBus eventBus, IConfigProvider config) : VipPopupViewModelBase(texts, eventBus)
{
    public VipNoSubscriptionViewModel WithContext(Membership membership)
    {
        DescribeDate("ZEP_VIP_EXPIRES", membership.LastTierExpiry.DateTime);
        // The setting changes the label alone and defaults to true; PositiveAction opens the same
        // shop page either way.
        TextButtonPositive = Texts.Translate(config.Get("vip_package_switch", true) ? "ZEP_MY_VIP_GO_TO_SHOP" : "ZEP_GET_SUBSCRIPTION");
        return this;
    }

    public override void PositiveAction()
    {
        EventBus.Publish(new VipShopOpenEvent(VipShopType.VIP_PACKAGES, ""));
        Close();
    }
}
