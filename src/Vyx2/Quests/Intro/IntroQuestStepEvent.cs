namespace Vyx2.Quests;

/// <summary>The player has done what a step of the quest for new players asks for.</summary>
public sealed class IntroQuestStepEvent(IntroQuestId id) : EventBase
{
    public IntroQuestId Id { get; } = id;
}
