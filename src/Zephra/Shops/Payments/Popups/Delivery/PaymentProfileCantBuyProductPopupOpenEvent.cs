namespace Zephra.Shops;

/// <param name="productId">As the store names it.</param>
public sealed class PaymentProfileCantBuyProductPopupOpenEvent(string productId) : EventBase
{
    public string ProductId { get; } = productId;
}
