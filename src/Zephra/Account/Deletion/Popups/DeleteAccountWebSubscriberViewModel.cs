/*
 * Adds to the VIP warning a disclaimer that the subscription will not renew, then lets the base
 * class fill in the rest.
 */
using Zephra.Assets;

namespace Zephra.Account;

public sealed class DeleteAccountWebSubscriberViewModel(ILocalizationManager texts, IEventBus eventBus) : DeleteAccountVipViewModel(texts, eventBus)
{
    public override DeleteAccountVipViewModel WithContext(int daysLeft)
    {
        TextDisclaimer = Texts.Translate("ZEP_SUBSCRIPTION_WILL_NOT_RENEW");
        return base.WithContext(daysLeft);
    }
}
