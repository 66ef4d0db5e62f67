namespace Zephra.UI;

/// <summary>The player has clicked an entry of a list, whatever screen it belongs to.</summary>
public sealed class ItemListRendererClickedEvent(ItemListRendererClickable? sender) : EventBase
{
    public ItemListRendererClickable? Sender { get; } = sender;
}
