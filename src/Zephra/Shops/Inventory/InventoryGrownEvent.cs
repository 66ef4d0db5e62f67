namespace Zephra.Shops;

/// <summary>Things have come to the player by a package, a reward or a gift. Purchases have events of their own.</summary>
public sealed class InventoryGrownEvent(IReadOnlyList<IItemRelation> arrived) : EventBase
{
    public IReadOnlyList<IItemRelation> Arrived { get; } = arrived;
}
