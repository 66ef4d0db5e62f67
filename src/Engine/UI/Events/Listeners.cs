namespace Engine.UI;

/// <summary>The handlers of an event. The same method of the same object can be taken away again however often it is wrapped.</summary>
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

/// <summary>An event without a value. A handler that fails harms no other; changes made by handlers count from the next time on.</summary>
public sealed class Listeners : ListenerList<Action>
{
    public void Invoke()
    {
        foreach (var handler in handlers)
        {
            try
            {
                handler();
            }
            catch (Exception e)
            {
                Log.Exception(e, "A listener failed");
            }
        }
    }
}

/// <summary>An event with a value; see <see cref="Listeners"/>.</summary>
public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Invoke(T value)
    {
        foreach (var handler in handlers)
        {
            try
            {
                handler(value);
            }
            catch (Exception e)
            {
                Log.Exception(e, "A listener failed");
            }
        }
    }
}
