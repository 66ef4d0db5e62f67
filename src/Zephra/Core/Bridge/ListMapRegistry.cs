/*
 * Remembers each binding made through it, so that Clear can undo them all without the caller
 * keeping a list. Subclasses define how to bind and unbind.
 */
namespace Zephra.Core;

/// <summary>Binds actions to events, and can remove all of these bindings at once.</summary>
public abstract class ListMapRegistry<TEvent, TAction>
{
    private readonly List<(TEvent Event, TAction Action)> eventsToActions = [];

    public void Register(TEvent theEvent, TAction theAction)
    {
        Bind(theEvent, theAction);
        // Recorded only after Bind has succeeded, so Clear never unbinds a failed binding.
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
