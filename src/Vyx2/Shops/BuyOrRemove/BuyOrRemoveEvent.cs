namespace Vyx2.Shops;

/// <summary>What the player did in a list of things that he uses without owning them.</summary>
public sealed class BuyOrRemoveEvent(BuyOrRemoveEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ItemBoughtWithOldBuyOrRemoveSystem = 0,
        ItemRemoved = 1,
        ItemRendererClicked = 2,
    }

    public EventType Type { get; } = type;

    /// <summary>What the shop's item has become by the purchase.</summary>
    public VYXItemRelation? InventoryItemFromOldBuyOrRemoveSystem { get; init; }

    public VYXItemRelation? ShopItem { get; init; }
}
