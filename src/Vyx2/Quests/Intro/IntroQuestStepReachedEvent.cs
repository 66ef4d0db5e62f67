namespace Vyx2.Quests;

/// <summary>The player has come to where a step of the quest for new players can be done.</summary>
public sealed class IntroQuestStepReachedEvent(IntroQuestId id) : EventBase
{
    public IntroQuestId Id { get; } = id;
}
