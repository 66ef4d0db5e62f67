using Zephra.Net;

namespace Zephra.Shops;

public enum PaymentEventType
{
    PURCHASE_COMPLETE = 0,
    REDEEM_COMPLETE = 1,
}

/// <summary>The payment service has finished something for the player.</summary>
public sealed class PaymentEvent(PaymentEventType eventType, IPaymentPayload? payload) : EventBase
{
    public PaymentEventType EventType { get; } = eventType;

    public IPaymentPayload? Payload { get; } = payload;
}

/// <summary>Marks what a <see cref="PaymentEvent"/> can carry.</summary>
public interface IPaymentPayload;

public sealed record PaymentPayload(Offer Data) : IPaymentPayload;

public sealed record PaymentFailedPayload(PurchaseFailure.FailureSeverity Severity) : IPaymentPayload;

/// <param name="Data">What the player has got.</param>
public sealed record PaymentCompletePayload(PresenceNotificationPaymentPayload Data) : IPaymentPayload;

public sealed record PaymentFinalizingPayload(IReadOnlyDictionary<string, PendingTransaction> PendingTransactions) : IPaymentPayload;
