/*
 * Asks for the page on which the subscription billed by the given platform can be cancelled.
 */
namespace Zephra.Shops;

public sealed class UnsubscribeEvent(PaymentPlatform subscribedPaymentPlatform) : EventBase
{
    public PaymentPlatform SubscribedPaymentPlatform { get; } = subscribedPaymentPlatform;
}
