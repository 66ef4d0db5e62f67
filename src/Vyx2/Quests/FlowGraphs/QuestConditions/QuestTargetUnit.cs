namespace Vyx2.Quests;

/// <summary>How many steps a quest has.</summary>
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
