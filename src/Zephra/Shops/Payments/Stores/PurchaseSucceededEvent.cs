namespace Zephra.Shops;

/// <summary>The store has been paid.</summary>
public sealed class PurchaseSucceededEvent(string productId, Receipt receipt) : EventBase
{
    public string ProductId { get; } = productId;

    public Receipt Receipt { get; } = receipt;
}
