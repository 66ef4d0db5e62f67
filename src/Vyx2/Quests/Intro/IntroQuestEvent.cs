namespace Vyx2.Quests;

/// <summary>A part of the quest for new players has begun or ended.</summary>
public sealed class IntroQuestEvent(IntroQuestId questId, IntroQuestEventType type) : EventBase
{
    public IntroQuestId QuestId { get; } = questId;

    public IntroQuestEventType Type { get; } = type;
}
