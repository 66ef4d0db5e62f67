namespace Zephra.Core;

/// <summary>
/// Carries events from publishers to two kinds of receivers: handlers, which are subscribed by type at start-up, and callbacks,
/// which objects bind while they exist.
/// </summary>
public interface IEventBus
{
    void Unsubscribe<TEventHandler>();

    void Unsubscribe(Type handlerType);

    void Subscribe<TEventHandler>();

    void Subscribe(Type handlerType);

    /// <summary>Replaces the first handler by the second.</summary>
    void OverrideEventHandler<TReplaced, TReplacement>();

    /// <summary>Delivers to the receivers of exactly this type of event: handlers first, then callbacks.</summary>
    void Publish(EventBase eventItem);

    void BindToEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase;

    void UnbindFromEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase;
}
