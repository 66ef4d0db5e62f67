namespace Vyx2.Quests;

/// <summary>
/// Base class for conditions on a quest. They are checked each time the result is read. An unknown quest counts as neither started nor completed.
/// </summary>
public abstract class QuestConditionUnit : Unit
{
    private readonly ValueInput<string> questIdString;

    protected QuestConditionUnit()
    {
        questIdString = AddValueInput("QuestIdString", "");
        AddValueOutput("result", () => questIdString.Value is { Length: > 0 } id ? IsMet(QuestManager.GetQuest(id)) : IsMetWithoutId());
    }

    protected abstract bool IsMet(Quest quest);

    protected virtual bool IsMetWithoutId()
    {
        Report.Error("A condition names no quest");
        return false;
    }
}
