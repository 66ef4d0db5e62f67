namespace Vyx2.Quests;

/// <summary>Where a flow begins: at each event of a name that passes the filters which the graph's author fills in.</summary>
public abstract class FlowEventUnit : Unit
{
    protected FlowEventUnit() => Trigger = AddControlOutput("trigger");

    public ControlOutput Trigger { get; }

    public abstract string EventName { get; }

    /// <summary>Called for every event of that name; also the place to keep what it brought.</summary>
    public virtual bool ShouldTrigger(object? argument) => true;
}
