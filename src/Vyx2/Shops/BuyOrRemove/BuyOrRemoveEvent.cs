namespace Vyx2.Shops;

/// <summary>Reports what the player did in the list of items that he uses but does not own.</summary>
public sealed class BuyOrRemoveEvent(BuyOrRemoveEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ItemBoughtWithOldBuyOrRemoveSystem = 0,
        ItemRemoved = 1,
        ItemRendererClicked = 2,
    }

    public EventType Type { get; } = type;

    /// <summary>The player's own copy of the item that he has bought.</summary>
    public VYXItemRelation? InventoryItemFromOldBuyOrRemoveSystem { get; init; }

    public VYXItemRelation? ShopItem { get; init; }
}
