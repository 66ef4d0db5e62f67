namespace Vyx2.Quests;

/// <summary>Starts a flow when the player's balance of any currency changes.</summary>
public sealed class BalanceChangedUnit : FlowEventUnit
{
    public override string EventName => VYXEvents.BalanceChanged;
}
