namespace Vyx2.Quests;

/// <summary>The player has more or less money than before.</summary>
public sealed class BalanceChangedUnit : FlowEventUnit
{
    public override string EventName => VYXEvents.BalanceChanged;
}
