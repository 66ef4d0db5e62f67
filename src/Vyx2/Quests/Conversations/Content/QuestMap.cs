namespace Vyx2.Quests;

[Authored]
public sealed class QuestMap
{
    /// <summary>
    /// Whether the quest consists of parts with rows of their own. Those are used while the quest is active and when it is complete.
    /// </summary>
    public bool Parent { get; set; }

    public string ConversationName { get; set; } = "";

    public string QuestId { get; set; } = "";

    public QuestState QuestState { get; set; }
}
