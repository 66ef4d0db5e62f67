namespace Vyx2.Quests;

/// <summary>Starts a flow when it changes what the player may do: he has registered, or his parents have answered.</summary>
public sealed class StandingChangedEvent : FlowEventUnit
{
    public override string EventName => VYXEvents.StandingChanged;
}
