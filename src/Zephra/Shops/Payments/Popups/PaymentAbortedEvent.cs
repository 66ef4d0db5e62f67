namespace Zephra.Shops;

/// <summary>Shows the framework's message about a purchase that the store has aborted. Games publish it if they want that message.</summary>
public sealed class PaymentAbortedEvent(PurchaseFailureReason failureReason) : EventBase
{
    public PurchaseFailureReason FailureReason { get; } = failureReason;
}
