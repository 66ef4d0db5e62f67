namespace Vyx2.Quests;

/// <summary>A place in a flow graph that waits for an event. What the graph's author fills in says which ones count.</summary>
public abstract class FlowEventUnit
{
    /// <summary>The graph goes on from here.</summary>
    public event Action? Triggered;

    protected abstract string EventName { get; }

    /// <summary>Called when the unit's graph begins to run.</summary>
    public virtual void StartListening() => FlowEvents.Add(EventName, OnRaised);

    public void StopListening() => FlowEvents.Remove(EventName, OnRaised);

    protected virtual bool ShouldTrigger(object? argument) => true;

    private void OnRaised(object? argument)
    {
        if (ShouldTrigger(argument))
            Triggered?.Invoke();
    }
}
