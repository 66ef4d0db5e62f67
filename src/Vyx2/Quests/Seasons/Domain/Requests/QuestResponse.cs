namespace Vyx2.Quests.Seasons;

/// <summary>What a new state of one quest has changed.</summary>
public sealed class QuestResponse
{
    public PersonalQuestData? Quest { get; set; }

    public PersonalQuestData[] UnlockedQuests { get; set; } = [];

    public PersonalQuestData? ParentQuest { get; set; }
}
