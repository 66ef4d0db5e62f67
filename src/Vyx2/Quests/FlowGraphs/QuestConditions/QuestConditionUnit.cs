namespace Vyx2.Quests;

/// <summary>Says something of a quest each time that it is asked. A quest that nobody knows is neither begun nor done.</summary>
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
