/*
 * Asks to end a subscription and names the platform that bills it, which decides where the player
 * is sent.
 */
namespace Zephra.Account;

public sealed class UnsubscribeEvent(PaymentPlatform subscribedPaymentPlatform) : EventBase
{
    public PaymentPlatform SubscribedPaymentPlatform { get; } = subscribedPaymentPlatform;
}
