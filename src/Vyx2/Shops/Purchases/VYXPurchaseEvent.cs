namespace Vyx2.Shops;

/// <summary>Tells screens that a purchase of the <see cref="PurchaseController"/> has begun or ended. It is published before the <see cref="BuyButtonEvent"/>.</summary>
public sealed class VYXPurchaseEvent(PurchaseStepEvent.EventType type) : PurchaseStepEvent(type);
