using Zephra.Shops;

namespace Vyx2.Rooms;

/// <summary>Reports a change of the items in the player's backpack.</summary>
public sealed class CarriablesInventoryEvent(CarriablesInventoryEvent.EventType type) : EventBase
{
    public enum EventType
    {
        RendererClicked = 0,
        ItemBought = 1,
        ItemConsumed = 2,
        ItemReceived = 3,
    }

    public EventType Type { get; } = type;

    public ShopInstanceItemRenderer? ItemRenderer { get; init; }

    public IItemRelation? ItemModel { get; init; }
}
