namespace Vyx2.Shops;

/// <summary>Tells buy buttons that a purchase of the <see cref="PurchaseController"/> has begun or ended. They are disabled in between.</summary>
public sealed class BuyButtonEvent(PurchaseStepEvent.EventType type) : PurchaseStepEvent(type);
