namespace Zephra.Account;

/// <summary>Tells what happened to a widget or a screen, whatever feature it belongs to.</summary>
public sealed class SupportEvent(SupportEventType type, object? eventObject) : EventBase
{
    public SupportEventType Type { get; } = type;

    /// <summary>The button, row or screen concerned.</summary>
    public object? EventObject { get; } = eventObject;
}

public enum SupportEventType
{
    Button_Clicked = 0,
    ItemList_Renderer_Clicked = 1,
    UI_Loaded = 2,
}
