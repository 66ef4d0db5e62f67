namespace Vyx2.Quests;

/// <summary>Base class for units that start a flow. The flow starts at each event of this name, unless the unit's filters exclude it.</summary>
public abstract class FlowEventUnit : Unit
{
    protected FlowEventUnit() => Trigger = AddControlOutput("trigger");

    public ControlOutput Trigger { get; }

    public abstract string EventName { get; }

    /// <summary>Whether the event starts the flow. Called for each event of this name, so overrides can also store its argument here.</summary>
    public virtual bool ShouldTrigger(object? argument) => true;
}
