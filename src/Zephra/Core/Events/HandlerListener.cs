namespace Zephra.Core;

/// <summary>Makes its handler at the first event and keeps it.</summary>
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
