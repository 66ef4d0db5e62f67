namespace Zephra.Core;

public static class EventExtensions
{
    /// <summary>Subscribes to an event until the component is destroyed or the screen closes.</summary>
    public static void Listen<TEvent>(this Component listener, Action<TEvent> receiver)
        where TEvent : EventBase
    {
        var bus = EventBus.Instance;
        bus.BindToEvent(receiver);
        listener.Ended += () => bus.UnbindFromEvent(receiver);
    }
}
