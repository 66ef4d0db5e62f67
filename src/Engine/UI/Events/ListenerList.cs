namespace Engine.UI;

/// <summary>The handlers of an event. To remove a handler, any delegate for the same method of the same object will do.</summary>
public abstract class ListenerList<THandler>
    where THandler : Delegate
{
    private protected THandler[] handlers = [];

    public int Count => handlers.Length;

    public void Add(THandler handler) => handlers = [.. handlers, handler];

    public void Remove(THandler handler)
    {
        var at = Array.IndexOf(handlers, handler);
        if (at >= 0)
            handlers = [.. handlers[..at], .. handlers[(at + 1)..]];
    }

    public void RemoveAll() => handlers = [];
}
