namespace Vyx2.Quests;

/// <summary>Provides the number of steps of a quest.</summary>
public sealed class QuestTargetUnit : Unit
{
    public QuestTargetUnit()
    {
        var id = AddValueInput("QuestIdString", "");
        AddValueOutput("result", () => QuestsDatabase.TryGetEventQuestOnlineDefinition(id.Value, out var definition)
            ? definition.Target
            : QuestManager.GetQuest(id.Value).Parts.Count);
    }
}
