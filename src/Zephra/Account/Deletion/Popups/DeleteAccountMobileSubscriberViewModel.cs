using Zephra.Assets;
using Zephra.Shops;

namespace Zephra.Account;

/// <summary>A store goes on billing a deleted account, so the player is told where to stop it.</summary>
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
