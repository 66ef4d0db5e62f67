namespace Zephra.Shops;

/// <param name="productId">The product's id in the store.</param>
public sealed class PaymentProfileCantBuyProductPopupOpenEvent(string productId) : EventBase
{
    public string ProductId { get; } = productId;
}
