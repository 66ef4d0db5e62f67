using Zephra.UI;

namespace Vyx2.Shops;

/// <summary>Published when a shop draws one of its tabs.</summary>
public sealed class ItemRendererUpdatedEvent(ItemRendererUpdatedEvent.EventType type, ItemListRendererClickable itemRenderer) : EventBase
{
    public enum EventType
    {
        Category = 0,
    }

    public EventType Type { get; } = type;

    public ItemListRendererClickable ItemRenderer { get; } = itemRenderer;
}
