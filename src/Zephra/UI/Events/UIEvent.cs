namespace Zephra.UI;

public enum UIEventType
{
    SHOW = 0,
    CLOSE = 1,

    /// <summary>Shows a screen that is open but hidden.</summary>
    SET_VISIBLE = 2,
}

/// <summary>Asks for a screen by its ui id.</summary>
public sealed class UIEvent(UIEventType type, string id) : EventBase
{
    public UIEventType Type { get; } = type;

    public string Id { get; } = id;
}
