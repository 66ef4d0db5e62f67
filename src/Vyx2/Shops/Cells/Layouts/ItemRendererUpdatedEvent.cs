using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>A renderer of a shop has drawn its model.</summary>
public sealed class ItemRendererUpdatedEvent(ItemRendererUpdatedEvent.EventType type, ItemListRendererClickable itemRenderer) : EventBase
{
    public enum EventType
    {
        Category = 0,
    }

    public EventType Type { get; } = type;

    public ItemListRendererClickable ItemRenderer { get; } = itemRenderer;
}
