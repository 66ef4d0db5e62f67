namespace Vyx2.Quests;

/// <summary>How many parts of a quest are done.</summary>
public sealed class QuestProgress : Unit
{
    public QuestProgress()
    {
        var id = AddValueInput("QuestIdString", "");
        AddValueOutput("result", () => QuestManager.GetQuest(id.Value).Parts.Count(part => part.Completed));
    }
}
