namespace Zephra.Shops;

/// <summary>The store waits for something, such as a parent's consent, before it sells.</summary>
/// <param name="product">As the store names it.</param>
public sealed class PurchaseDeferredNotificationEvent(string? product) : EventBase
{
    public string? Product { get; } = product;
}
