namespace Vyx2.Quests;

/// <summary>The screen on which a step can be done is open.</summary>
public sealed class QuestReadyToContinue() : IntroQuestEventUnit("TargetQuestId")
{
    public override string EventName => VYXEvents.QuestReadyToContinue;
}
