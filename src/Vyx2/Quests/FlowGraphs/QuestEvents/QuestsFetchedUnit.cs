namespace Vyx2.Quests;

/// <summary>The player's quests are known.</summary>
public sealed class QuestsFetchedUnit : FlowEventUnit
{
    public override string EventName => VYXEvents.QuestsFetched;
}
