using System.Runtime.ExceptionServices;

namespace Zephra.Core;

public sealed class EventBus : IEventBus
{
    private static readonly StaticState<EventBus?> Current = new(() => null);

    private readonly Lock publishLock = new();
    private readonly IInjector injector;
    private readonly Dictionary<Type, List<IEventListener>> handlers = [];
    private readonly Dictionary<Type, List<IEventListener>> actions = [];
    private readonly Queue<(Publication Publication, IEventListener Listener)> publishQueue = new();

    public EventBus(IInjector? injector = null)
    {
        this.injector = injector ?? new DefaultInjector();
        Instance = this;
    }

    /// <summary>The program's event bus. A newly created bus replaces the one before.</summary>
    public static EventBus Instance
    {
        get => Current.Value!;
        set => Current.Value = value;
    }

    public void Subscribe<TEventHandler>() => Subscribe(typeof(TEventHandler));

    public void Subscribe(Type handlerType)
    {
        if (EventTypeOf(handlerType) is not { } eventType)
            return;

        var listenerType = typeof(HandlerListener<>).MakeGenericType(eventType);
        var listener = (IEventListener)Activator.CreateInstance(listenerType, handlerType, injector)!;
        lock (publishLock)
            Add(handlers, eventType, listener);
    }

    public void Unsubscribe<TEventHandler>() => Unsubscribe(typeof(TEventHandler));

    public void Unsubscribe(Type handlerType)
    {
        if (EventTypeOf(handlerType) is not { } eventType)
            return;

        lock (publishLock)
            Remove(handlers, eventType, handlerType);
    }

    public void OverrideEventHandler<TReplaced, TReplacement>()
    {
        Unsubscribe<TReplaced>();
        Subscribe<TReplacement>();
    }

    public void BindToEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase
    {
        lock (publishLock)
            Add(actions, typeof(TEventBase), new ActionListener<TEventBase>(callback));
    }

    public void UnbindFromEvent<TEventBase>(Action<TEventBase> callback)
        where TEventBase : EventBase
    {
        lock (publishLock)
            Remove(actions, typeof(TEventBase), callback);
    }

    public void Publish(EventBase eventItem)
    {
        ArgumentNullException.ThrowIfNull(eventItem);
        var publication = new Publication(eventItem);
        lock (publishLock)
        {
            Deliver(publication, handlers);
            Deliver(publication, actions);
        }
    }

    private static Type? EventTypeOf(Type handlerType) => handlerType.GetInterfaces()
        .FirstOrDefault(type => type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IEventHandler<>))
        ?.GetGenericArguments()[0];

    private static void Add(Dictionary<Type, List<IEventListener>> map, Type eventType, IEventListener listener)
    {
        if (!map.TryGetValue(eventType, out var listeners))
            map[eventType] = listeners = [];
        listeners.Add(listener);
    }

    private static void Remove(Dictionary<Type, List<IEventListener>> map, Type eventType, object reference)
    {
        if (!map.TryGetValue(eventType, out var listeners))
            return;

        var at = listeners.FindIndex(listener => listener.Reference.Equals(reference));
        if (at >= 0)
            listeners.RemoveAt(at);
    }

    /// <summary>
    /// Queues the event behind those that an outer call is still delivering, and delivers all of them. If a receiver throws, the
    /// others are still called; after that, the publisher of the event gets the first exception.
    /// </summary>
    private void Deliver(Publication publication, Dictionary<Type, List<IEventListener>> map)
    {
        if (!map.TryGetValue(publication.Event.GetType(), out var listeners))
            return;

        foreach (var listener in listeners)
            publishQueue.Enqueue((publication, listener));

        while (publishQueue.TryDequeue(out var next))
        {
            try
            {
                next.Listener.Publish(next.Publication.Event);
            }
            catch (Exception e)
            {
                next.Publication.Failure ??= ExceptionDispatchInfo.Capture(e);
            }
        }

        publication.Failure?.Throw();
    }

    private sealed class Publication(EventBase eventItem)
    {
        public EventBase Event { get; } = eventItem;

        public ExceptionDispatchInfo? Failure { get; set; }
    }
}
