namespace Vyx2.Shops;

/// <summary>Reports that a purchase of the <see cref="PurchaseController"/> has begun or ended.</summary>
public abstract class PurchaseStepEvent(PurchaseStepEvent.EventType type) : EventBase
{
    public enum EventType
    {
        PurchaseBegan = 0,
        PurchaseEnded = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>The player's new copies; null if nothing was bought.</summary>
    public IReadOnlyList<VYXItemRelation>? NewlyOwnedInventoryItems { get; init; }

    /// <summary>The shop's items that were bought, in the same order as their new copies. If nothing was bought, all items of the request.</summary>
    public IReadOnlyList<VYXItemRelation>? UnownedShopItems { get; init; }
}
