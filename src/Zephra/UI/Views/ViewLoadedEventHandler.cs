namespace Zephra.UI;

/// <summary>Does nothing; a game replaces it with a handler of its own.</summary>
public class ViewLoadedEventHandler : IEventHandler<ViewLoadedEvent>
{
    public virtual void Execute(ViewLoadedEvent eventItem)
    {
    }
}
