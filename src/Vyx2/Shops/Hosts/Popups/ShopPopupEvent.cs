namespace Vyx2.Shops;

/// <summary>Reports that a popup of any shop has opened, or that all popups of a shop have closed.</summary>
public sealed class ShopPopupEvent(ShopPopupEvent.EventType type) : EventBase
{
    public enum EventType
    {
        PopupOpened = 0,
        AllPopupsClosed = 1,
    }

    public EventType Type { get; } = type;
}
