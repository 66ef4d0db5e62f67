namespace Zephra.Shops;

/// <summary>The store delays a purchase until somebody else, such as a parent, has agreed to it.</summary>
/// <param name="product">The product's id in the store.</param>
public sealed class PurchaseDeferredNotificationEvent(string? product) : EventBase
{
    public string? Product { get; } = product;
}
