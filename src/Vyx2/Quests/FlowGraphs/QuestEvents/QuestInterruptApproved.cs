namespace Vyx2.Quests;

/// <summary>Starts a flow when the player has confirmed that he wants to leave the guided tour.</summary>
public sealed class QuestInterruptApproved() : IntroQuestEventUnit("TargetQuestId")
{
    public override string EventName => VYXEvents.QuestInterruptApproved;
}
