namespace Engine.UI;

/// <summary>Lets other code handle the pointer events of an object, without a component of its own on that object.</summary>
public sealed class EventTrigger : Component
{
    private readonly Dictionary<PointerEventKind, Listeners<PointerEvent>> entries = [];

    /// <summary>The listeners for one kind of event. Events without listeners go on to the object's parents.</summary>
    public Listeners<PointerEvent> On(PointerEventKind kind)
    {
        if (!entries.TryGetValue(kind, out var listeners))
            entries[kind] = listeners = new Listeners<PointerEvent>();
        return listeners;
    }

    /// <summary>
    /// Whether there are listeners for the same gesture. One object must get all events of a
    /// press or a drag, even if only one of them has listeners.
    /// </summary>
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
