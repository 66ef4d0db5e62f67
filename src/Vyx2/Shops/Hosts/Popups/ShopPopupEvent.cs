namespace Vyx2.Shops;

/// <summary>Concerns the popups of whichever shop.</summary>
public sealed class ShopPopupEvent(ShopPopupEvent.EventType type) : EventBase
{
    public enum EventType
    {
        PopupOpened = 0,
        AllPopupsClosed = 1,
    }

    public EventType Type { get; } = type;
}
