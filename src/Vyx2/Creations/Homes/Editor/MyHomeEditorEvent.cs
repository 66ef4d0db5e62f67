namespace Vyx2.Creations;

/// <summary>The player does something with the editor of his home, or it opens or closes.</summary>
public sealed class MyHomeEditorEvent(MyHomeEditorEvent.EventType type) : EventBase
{
    public enum EventType
    {
        EditButtonClicked = 0,
        SaveButtonClicked = 1,
        BackButtonClicked = 2,
        Opened = 3,
        Closed = 4,
        ResetLayoutClicked = 5,
    }

    public EventType Type { get; } = type;
}
