/*
 * Provides whether the quest with a text id is completed; null gives false without a lookup.
 */
namespace Vyx2.Quests;

public sealed class IsQuestCompleted : Unit
{
    public IsQuestCompleted()
    {
        var id = AddValueInput<string?>("ID", null);
        AddValueOutput("result", () => id.Value is { } quest && QuestManager.GetQuest(quest).Completed);
    }
}
