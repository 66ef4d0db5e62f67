namespace Vyx2.Quests;

[Authored]
public sealed class QuestMap
{
    /// <summary>Leaves the talking to the quest's parts while it runs, and when it is complete.</summary>
    public bool Parent { get; set; }

    public string ConversationName { get; set; } = "";

    public string QuestId { get; set; } = "";

    public QuestState QuestState { get; set; }
}
