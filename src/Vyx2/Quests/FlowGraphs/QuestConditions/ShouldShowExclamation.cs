namespace Vyx2.Quests;

/// <summary>Checks whether the character who gives a quest has something for the player: a quest to start or a reward.</summary>
public sealed class ShouldShowExclamation : Unit
{
    public ShouldShowExclamation()
    {
        var id = AddValueInput("QuestIdString", "");
        AddValueOutput("result", () => id.Value.Length > 0 && HasNews(QuestManager.GetQuest(id.Value)));
    }

    private static bool HasNews(Quest quest) => !quest.Awarded && (!quest.IsActive || quest.IsFullyProgressed);
}
