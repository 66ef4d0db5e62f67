namespace Vyx2.Shops;

/// <summary>For screens, which hear of a purchase before their buttons do.</summary>
public sealed class VYXPurchaseEvent(PurchaseStepEvent.EventType type) : PurchaseStepEvent(type);
