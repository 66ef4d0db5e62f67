namespace Zephra.Shops;

/// <summary>The player has received items from a package, a reward or a gift. Purchases have their own events.</summary>
public sealed class InventoryGrownEvent(IReadOnlyList<IItemRelation> arrived) : EventBase
{
    public IReadOnlyList<IItemRelation> Arrived { get; } = arrived;
}
