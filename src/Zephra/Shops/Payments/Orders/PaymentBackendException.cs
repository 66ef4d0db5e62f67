namespace Zephra.Shops;

/// <summary>The payments service has not accepted a store's receipt.</summary>
public sealed class PaymentBackendException(PaymentBackendFailureReason reason, string message) : Exception(message)
{
    public PaymentBackendFailureReason Reason { get; } = reason;
}
