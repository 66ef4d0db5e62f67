/*
 * Fills the membership popup for a subscription billed through a phone platform. WithContext must
 * run before the view reads the texts and before LinkAction, which passes the remembered platform
 * on in an UnsubscribeEvent.
 */
using Zephra.Assets;

namespace Zephra.Shops;

public sealed class VipMobileSubscriberViewModel(ILocalizationManager texts, IEventBus eventBus) : VipPopupViewModelBase(texts, eventBus)
{
    private PaymentPlatform platform;

    public VipMobileSubscriberViewModel WithContext(ISubscription subscription)
    {
        platform = subscription.PaymentPlatform;
        DescribeRenewal(subscription);
        // A platform without a case of its own, such as Web, gives null, and so the disclaimer is
        // hidden.
        TextDisclaimer = platform switch
        {
            PaymentPlatform.Android => Texts.Translate("ZEP_SUBSCRIPTION_PLAY_STORE"),
            PaymentPlatform.IOS => Texts.Translate("ZEP_SUBSCRIPTION_APP_STORE"),
            PaymentPlatform.UDP => Texts.Translate("ZEP_SUBSCRIPTION_UDP"),
            _ => null,
        };
        TextLinkButton = Texts.Translate("ZEP_HOW_TO_UNSUBSCRIBE");
        return this;
    }

    public override void LinkAction()
    {
        EventBus.Publish(new UnsubscribeEvent(platform));
        Close();
    }
}
