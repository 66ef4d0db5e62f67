namespace Vyx2.Quests.Seasons;

/// <summary>The server's answer to a change of a quest's state: that quest and all others that have changed with it.</summary>
public sealed class QuestResponse
{
    public PersonalQuestData? Quest { get; set; }

    public PersonalQuestData[] UnlockedQuests { get; set; } = [];

    public PersonalQuestData? ParentQuest { get; set; }
}
