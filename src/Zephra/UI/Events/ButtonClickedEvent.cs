namespace Zephra.UI;

/// <summary>The player has clicked a button, whatever screen it belongs to.</summary>
public sealed class ButtonClickedEvent(ButtonUI? sender) : EventBase
{
    public ButtonUI? Sender { get; } = sender;
}
