namespace Zephra.UI;

/// <summary>Leaves the event to the game, which has a handler of its own for it.</summary>
public class ViewLoadedEventHandler : IEventHandler<ViewLoadedEvent>
{
    public virtual void Execute(ViewLoadedEvent eventItem)
    {
    }
}
