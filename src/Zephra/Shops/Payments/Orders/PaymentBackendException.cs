namespace Zephra.Shops;

/// <summary>The payments service has refused a store's receipt.</summary>
public sealed class PaymentBackendException(PaymentBackendFailureReason reason, string message) : Exception(message)
{
    public PaymentBackendFailureReason Reason { get; } = reason;
}
