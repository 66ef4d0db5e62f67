namespace Zephra.Core;

public sealed class ActionListener<TEventBase>(Action<TEventBase> action) : IEventListener
    where TEventBase : EventBase
{
    public object Reference => action;

    public void Publish(EventBase eventBase) => action((TEventBase)eventBase);
}
