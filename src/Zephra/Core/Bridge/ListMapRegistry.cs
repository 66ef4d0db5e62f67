namespace Zephra.Core;

/// <summary>Remembers which actions were bound to which events, and takes all of them away together.</summary>
public abstract class ListMapRegistry<TEvent, TAction>
{
    private readonly List<(TEvent Event, TAction Action)> eventsToActions = [];

    public void Register(TEvent theEvent, TAction theAction)
    {
        Bind(theEvent, theAction);
        eventsToActions.Add((theEvent, theAction));
    }

    public void Clear()
    {
        foreach (var (theEvent, theAction) in eventsToActions)
            Unbind(theEvent, theAction);
        eventsToActions.Clear();
    }

    protected abstract void Bind(TEvent theEvent, TAction theAction);

    protected abstract void Unbind(TEvent theEvent, TAction theAction);
}
