/*
 * Carries a failed purchase's product id and translated cause to PurchaseFailedEventHandler.
 */
namespace Zephra.Shops;

public sealed class PurchaseFailedEvent(string productId, PaymentStoreException exception) : EventBase
{
    public string ProductId { get; } = productId;

    public PaymentStoreException Exception { get; } = exception;
}
