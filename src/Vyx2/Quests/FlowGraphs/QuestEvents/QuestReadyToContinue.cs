namespace Vyx2.Quests;

/// <summary>Starts a flow when the screen is open in which a step of the guided tour can be done.</summary>
public sealed class QuestReadyToContinue() : IntroQuestEventUnit("TargetQuestId")
{
    public override string EventName => VYXEvents.QuestReadyToContinue;
}
