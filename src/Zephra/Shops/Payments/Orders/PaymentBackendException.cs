namespace Zephra.Shops;

public enum PaymentBackendFailureReason
{
    AlreadyClaimed = 0,
    IllegalPurchase = 1,
    CanNotClaim = 2,
    ProfileCanNotBuy = 3,
    ShouldRetryLater = 4,
}

/// <summary>The payments service has not accepted a store's receipt.</summary>
public sealed class PaymentBackendException(PaymentBackendFailureReason reason, string message) : Exception(message)
{
    public PaymentBackendFailureReason Reason { get; } = reason;
}
