namespace Zephra.Shops;

/// <summary>The store has received the payment; the backend has not checked the receipt yet.</summary>
public sealed class PurchaseSucceededEvent(string productId, Receipt receipt) : EventBase
{
    public string ProductId { get; } = productId;

    public Receipt Receipt { get; } = receipt;
}
