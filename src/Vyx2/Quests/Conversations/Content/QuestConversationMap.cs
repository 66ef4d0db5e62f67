namespace Vyx2.Quests;

/// <summary>Assigns conversations of a character to states of quests. The first row that matches is used.</summary>
public sealed class QuestConversationMap : ConfigAsset
{
    [Authored]
    public List<QuestMap> Rows { get; set; } = [];
}
