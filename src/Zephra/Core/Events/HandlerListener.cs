namespace Zephra.Core;

/// <summary>Passes events to a handler, which is created at the first event and then kept.</summary>
public sealed class HandlerListener<TEvent>(Type handlerType, IInjector injector) : IEventListener
    where TEvent : EventBase
{
    private IEventHandler<TEvent>? eventHandler;

    public object Reference => handlerType;

    public void Publish(EventBase eventBase)
    {
        eventHandler ??= (IEventHandler<TEvent>)injector.Create(handlerType)!;
        eventHandler.Execute((TEvent)eventBase);
    }
}
