namespace Vyx2.Shops;

/// <summary>A purchase of the <see cref="PurchaseController"/> has begun or ended.</summary>
public abstract class PurchaseStepEvent(PurchaseStepEvent.EventType type) : EventBase
{
    public enum EventType
    {
        PurchaseBegan = 0,
        PurchaseEnded = 1,
    }

    public EventType Type { get; } = type;

    /// <summary>Null unless something was bought.</summary>
    public IReadOnlyList<VYXItemRelation>? NewlyOwnedInventoryItems { get; init; }

    /// <summary>What the shop listed, each at the index of what it has become. Where nothing was bought, all that was wanted.</summary>
    public IReadOnlyList<VYXItemRelation>? UnownedShopItems { get; init; }
}
