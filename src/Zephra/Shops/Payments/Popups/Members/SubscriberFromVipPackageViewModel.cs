/*
 * Tells a subscriber in the VIP package tab about his subscription and its renewal; WithContext
 * must run to fill in the text.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class SubscriberFromVipPackageViewModel(ILocalizationManager texts, IEventBus eventBus) : VipNoticeViewModel(texts, eventBus, "ZEP_MY_VIP_OK_GO_TO_SHOP")
{
    public SubscriberFromVipPackageViewModel WithContext(ISubscription subscription)
    {
        TextMainContentTitle = Texts.Translate("ZEP_MY_VIP_SUBS_BODYTEXT");
        DescribeRenewal(subscription);
        return this;
    }
}
