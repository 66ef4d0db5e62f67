namespace Zephra.Shops;

/// <summary>For games that want the framework's words for a purchase that the store has given up.</summary>
public sealed class PaymentAbortedEvent(PurchaseFailureReason failureReason) : EventBase
{
    public PurchaseFailureReason FailureReason { get; } = failureReason;
}
