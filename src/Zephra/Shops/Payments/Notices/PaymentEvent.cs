namespace Zephra.Shops;

/// <summary>Published when the payment service has completed a purchase or redeemed a code for the player.</summary>
public sealed class PaymentEvent(PaymentEventType eventType, IPaymentPayload? payload) : EventBase
{
    public PaymentEventType EventType { get; } = eventType;

    public IPaymentPayload? Payload { get; } = payload;
}
