namespace Zephra.Shops;

/// <summary>The payment service has finished something for the player.</summary>
public sealed class PaymentEvent(PaymentEventType eventType, IPaymentPayload? payload) : EventBase
{
    public PaymentEventType EventType { get; } = eventType;

    public IPaymentPayload? Payload { get; } = payload;
}
