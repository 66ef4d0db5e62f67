namespace Vyx2.Quests;

/// <summary>Starts a flow when the player's quests have loaded.</summary>
public sealed class QuestsFetchedUnit : FlowEventUnit
{
    public override string EventName => VYXEvents.QuestsFetched;
}
