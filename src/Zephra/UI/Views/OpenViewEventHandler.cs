namespace Zephra.UI;

/// <summary>Opens a view in response to an event.</summary>
public abstract class OpenViewEventHandler<TEvent>(IViewManager viewManager) : IEventHandler<TEvent>
    where TEvent : EventBase
{
    protected IViewManager ViewManager { get; } = viewManager;

    public abstract void Execute(TEvent eventItem);
}
