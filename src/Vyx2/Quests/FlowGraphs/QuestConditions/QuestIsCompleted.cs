/*
 * Checks whether the quest named by an IntroQuestId is completed; it takes no text id.
 */
namespace Vyx2.Quests;

public sealed class QuestIsCompleted : Unit
{
    public QuestIsCompleted()
    {
        var id = AddValueInput("ID", IntroQuestId.none);
        AddValueOutput("result", () => QuestManager.GetQuest(id.Value).Completed);
    }
}
