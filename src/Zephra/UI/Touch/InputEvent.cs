namespace Zephra.UI;

/// <summary>The player has pressed a key of his device that asks for something.</summary>
public sealed class InputEvent(InputEventType type) : EventBase
{
    public InputEventType Type { get; } = type;
}
