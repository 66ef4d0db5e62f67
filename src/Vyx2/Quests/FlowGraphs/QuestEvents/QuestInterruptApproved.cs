namespace Vyx2.Quests;

/// <summary>The player wants to leave the tour.</summary>
public sealed class QuestInterruptApproved() : IntroQuestEventUnit("TargetQuestId")
{
    public override string EventName => VYXEvents.QuestInterruptApproved;
}
