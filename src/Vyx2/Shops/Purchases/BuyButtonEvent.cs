namespace Vyx2.Shops;

/// <summary>For buy buttons, all of which rest while a purchase runs.</summary>
public sealed class BuyButtonEvent(PurchaseStepEvent.EventType type) : PurchaseStepEvent(type);
