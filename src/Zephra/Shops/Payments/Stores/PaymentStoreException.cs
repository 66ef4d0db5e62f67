/*
 * Carries the translated reason by which PurchaseFailedEventHandler chooses its popup.
 */
namespace Zephra.Shops;

public sealed class PaymentStoreException(PaymentStoreFailureReason reason, string message) : Exception(message)
{
    public PaymentStoreFailureReason Reason { get; } = reason;
}
