/*
 * Fills the popup for a member without a running subscription. WithContext sets the date and the
 * button's text, and PositiveAction later does what that text promises. Both ask HasShop, so they
 * agree as long as the payments controller stays registered or absent.
 */
using Zephra.Assets;
using Zephra.Shops;
using Zephra.Social;

namespace Zephra.Account;

/// <summary>Tells a member when his time ends. Where nothing is sold, its button only closes it.</summary>
public sealed class VipNoSubscriptionViewModel(ILocalizationManager texts, IEventBus eventBus, IConfigProvider config) : VipPopupViewModelBase(texts, eventBus)
{
    private static bool HasShop => ServiceLocator.Find<IPaymentsController>() is not null;

    public VipNoSubscriptionViewModel WithContext(Membership membership)
    {
        DescribeDate("ZEP_VIP_EXPIRES", membership.LastTierExpiry.DateTime);
        // Without a shop the text is OK, whatever the configuration says; with one, the switch
        // chooses between the shop and the subscription text.
        TextButtonPositive = Texts.Translate(!HasShop ? "OK" : config.Get("vip_package_switch", true) ? "ZEP_MY_VIP_GO_TO_SHOP" : "ZEP_GET_SUBSCRIPTION");
        return this;
    }

    public override void PositiveAction()
    {
        if (HasShop)
            EventBus.Publish(new VipShopOpenEvent("VipPackages", ""));
        Close();
    }
}
