using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Account;

/// <summary>Tells a subscriber where to cancel his subscription, because the app store goes on billing a deleted account.</summary>
public sealed class DeleteAccountMobileSubscriberViewModel(ILocalizationManager texts, IEventBus eventBus) : DeleteAccountVipViewModel(texts, eventBus)
{
    public DeleteAccountVipViewModel WithContext(int daysLeft, PaymentPlatform subscriptionPaymentPlatform)
    {
        TextDisclaimer = GetPlatformLocale(subscriptionPaymentPlatform) is { } key ? Texts.Translate(key) : null;
        return WithContext(daysLeft);
    }

    private static string? GetPlatformLocale(PaymentPlatform platform) => platform switch
    {
        PaymentPlatform.Android => "ZEP_UNSUBSCRIBE_GOOGLE",
        PaymentPlatform.IOS => "ZEP_UNSUBSCRIBE_APPLE",
        PaymentPlatform.UDP => "ZEP_UNSUBSCRIBE_UDP_HUAWEI",
        _ => null,
    };
}
