namespace Zephra.UI;

/// <summary>Asks for a screen by its ui id.</summary>
public sealed class UIEvent(UIEventType type, string id) : EventBase
{
    public UIEventType Type { get; } = type;

    public string Id { get; } = id;
}
