namespace Zephra.Core;

/// <summary>
/// Carries events from those who publish them to handlers, which are subscribed by type at start-up,
/// and to callbacks, which live objects bind while they exist.
/// </summary>
public interface IEventBus
{
    void Unsubscribe<TEventHandler>();

    void Unsubscribe(Type handlerType);

    void Subscribe<TEventHandler>();

    void Subscribe(Type handlerType);

    /// <summary>Puts the second handler in the place of the first.</summary>
    void OverrideEventHandler<TReplaced, TReplacement>();

    /// <summary>Delivers to the receivers of exactly this type of event: handlers first, then callbacks.</summary>
    void Publish(EventBase eventItem);

    void BindToEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase;

    void UnbindFromEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase;
}
