namespace Zephra.UI;

public enum InputEventType
{
    QUIT = 0,
}

/// <summary>The player asks for something with a key of his device.</summary>
public sealed class InputEvent(InputEventType type) : EventBase
{
    public InputEventType Type { get; } = type;
}
