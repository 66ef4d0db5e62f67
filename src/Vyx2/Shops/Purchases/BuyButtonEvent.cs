namespace Vyx2.Shops;

/// <summary>Tells all buy buttons that a purchase has begun or ended. They are disabled in between.</summary>
public sealed class BuyButtonEvent(PurchaseStepEvent.EventType type) : PurchaseStepEvent(type);
