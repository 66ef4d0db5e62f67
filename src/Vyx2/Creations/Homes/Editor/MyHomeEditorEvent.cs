namespace Vyx2.Creations;

/// <summary>The player has clicked a button of the home editor, or the editor has opened or closed.</summary>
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
