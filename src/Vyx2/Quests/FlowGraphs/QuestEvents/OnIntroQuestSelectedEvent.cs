namespace Vyx2.Quests;

/// <summary>The player has chosen a part of the tour.</summary>
public sealed class OnIntroQuestSelectedEvent() : IntroQuestEventUnit("Quest")
{
    public override string EventName => IntroQuestEventNames.IntroQuestUIEvent;
}
