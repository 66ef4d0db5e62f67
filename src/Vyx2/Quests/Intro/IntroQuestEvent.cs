namespace Vyx2.Quests;

/// <summary>Reports that a part of the guided tour was started, abandoned or completed.</summary>
public sealed class IntroQuestEvent(IntroQuestId questId, IntroQuestEventType type) : EventBase
{
    public IntroQuestId QuestId { get; } = questId;

    public IntroQuestEventType Type { get; } = type;
}
