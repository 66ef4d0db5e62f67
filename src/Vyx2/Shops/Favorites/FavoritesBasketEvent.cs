/*
 * Tells listeners on the event bus what happened to the favourites or their popup, without naming
 * the item.
 */
namespace Vyx2.Shops;

public sealed class FavoritesBasketEvent(FavoritesBasketEvent.EventType type) : EventBase
{
    public enum EventType
    {
        ItemAdded = 0,
        ItemRemoved = 1,
        ClickedBasketButton = 2,
        BasketOpened = 3,
        BasketClosed = 4,
        BasketReplaced = 5,
    }

    public EventType Type { get; } = type;
}
