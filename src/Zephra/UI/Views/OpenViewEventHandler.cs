namespace Zephra.UI;

/// <summary>Answers an event by opening a view.</summary>
public abstract class OpenViewEventHandler<TEvent>(IViewManager viewManager) : IEventHandler<TEvent>
    where TEvent : EventBase
{
    protected IViewManager ViewManager { get; } = viewManager;

    public abstract void Execute(TEvent eventItem);
}
