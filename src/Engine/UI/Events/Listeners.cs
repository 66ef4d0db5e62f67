namespace Engine.UI;

/// <summary>
/// An event without a value. If a handler fails, the others are still called. Handlers that
/// are added or removed during the event count from the next time on.
/// </summary>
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
