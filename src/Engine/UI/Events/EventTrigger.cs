namespace Engine.UI;

/// <summary>Lets other code take part in the pointer events of an object without a component of its own there.</summary>
public sealed class EventTrigger : Component
{
    private readonly Dictionary<PointerEventKind, Listeners<PointerEvent>> entries = [];

    /// <summary>Who hears of one kind of event. What nobody listens to goes on to the object's parents.</summary>
    public Listeners<PointerEvent> On(PointerEventKind kind)
    {
        if (!entries.TryGetValue(kind, out var listeners))
            entries[kind] = listeners = new Listeners<PointerEvent>();
        return listeners;
    }

    /// <summary>Whether somebody listens to any step of what the event is part of: a press or a drag is taken whole.</summary>
    internal bool Handles(PointerEventKind kind)
    {
        foreach (var (listened, listeners) in entries)
        {
            if (listeners.Count > 0 && WholeOf(listened) == WholeOf(kind))
                return true;
        }

        return false;
    }

    private static PointerEventKind WholeOf(PointerEventKind kind) => kind switch
    {
        PointerEventKind.Exit => PointerEventKind.Enter,
        PointerEventKind.Up => PointerEventKind.Down,
        PointerEventKind.DragPrepared or PointerEventKind.DragBegan or PointerEventKind.DragEnded => PointerEventKind.Drag,
        _ => kind,
    };
}
