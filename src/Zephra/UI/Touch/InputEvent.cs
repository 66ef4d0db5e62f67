namespace Zephra.UI;

/// <summary>The player asks for something with a key of his device.</summary>
public sealed class InputEvent(InputEventType type) : EventBase
{
    public InputEventType Type { get; } = type;
}
