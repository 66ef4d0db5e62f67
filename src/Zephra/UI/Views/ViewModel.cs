namespace Zephra.UI;

/// <summary>The data that a view shows and the actions it offers. Closing the model closes the view.</summary>
public abstract class ViewModel : ObservableObject, IDisposable
{
    private Action? closed;
    private Action? disposed;

    /// <summary>A handler added after the model has closed is called at once.</summary>
    public event Action? Closed
    {
        add
        {
            if (IsClosed)
                value?.Invoke();
            else
                closed += value;
        }

        remove => closed -= value;
    }

    public bool IsClosed { get; private set; }

    public void Close()
    {
        var receivers = closed;
        closed = null;
        Receivers.Tell(receivers, receiver => receiver());
        IsClosed = true;
        closed = null;
    }

    public void OnLoggedOut(LogoutEvent logout)
    {
        if (logout.Type == LogoutEventType.LOGGED_OUT)
            Close();
    }

    /// <summary>Removes all handlers without calling them.</summary>
    public virtual void Dispose()
    {
        closed = null;
        disposed?.Invoke();
        disposed = null;
        GC.SuppressFinalize(this);
    }

    /// <summary>Subscribes to an event until the model is disposed.</summary>
    protected void Listen<TEvent>(IEventBus bus, Action<TEvent> receiver)
        where TEvent : EventBase
    {
        bus.BindToEvent(receiver);
        disposed += () => bus.UnbindFromEvent(receiver);
    }
}
