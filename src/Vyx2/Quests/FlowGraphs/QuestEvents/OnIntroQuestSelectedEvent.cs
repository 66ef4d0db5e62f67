namespace Vyx2.Quests;

/// <summary>Starts a flow when the player chooses a chapter of the guided tour.</summary>
public sealed class OnIntroQuestSelectedEvent() : IntroQuestEventUnit("Quest")
{
    public override string EventName => IntroQuestEventNames.IntroQuestUIEvent;
}
