namespace Zephra.UI;

/// <summary>Asks to show or close the screen with a given id.</summary>
public sealed class UIEvent(UIEventType type, string id) : EventBase
{
    public UIEventType Type { get; } = type;

    public string Id { get; } = id;
}
