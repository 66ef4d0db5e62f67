namespace Vyx2.Quests;

/// <summary>What a character has to say, by the state of the player's quests. The first row that fits counts.</summary>
public sealed class QuestConversationMap : ConfigAsset
{
    [Authored]
    public List<QuestMap> Rows { get; set; } = [];
}
