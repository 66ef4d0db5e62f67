namespace Vyx2.Quests;

/// <summary>Provides the number of completed parts of a quest.</summary>
public sealed class QuestProgress : Unit
{
    public QuestProgress()
    {
        var id = AddValueInput("QuestIdString", "");
        AddValueOutput("result", () => QuestManager.GetQuest(id.Value).Parts.Count(part => part.Completed));
    }
}
