namespace Zephra.UI;

/// <summary>Tells what happened to a widget or a screen, whatever feature it belongs to.</summary>
public sealed class SupportEvent(SupportEventType type, object? eventObject) : EventBase
{
    public SupportEventType Type { get; } = type;

    /// <summary>The button, row or screen concerned.</summary>
    public object? EventObject { get; } = eventObject;
}
