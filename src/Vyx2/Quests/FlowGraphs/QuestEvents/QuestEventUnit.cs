namespace Vyx2.Quests;

/// <summary>Something has happened to a quest, which one of the two inputs names.</summary>
public abstract class QuestEventUnit : FlowEventUnit
{
    private readonly ValueInput<IntroQuestId> targetQuestId;
    private readonly ValueInput<string> questIdString;

    protected QuestEventUnit()
    {
        targetQuestId = AddValueInput("TargetQuestId", IntroQuestId.none);
        questIdString = AddValueInput("QuestIdString", "");
    }

    protected string Target => questIdString.Value is { Length: > 0 } id ? id : targetQuestId.Value.ToString();

    public override bool ShouldTrigger(object? argument) => argument is string id && id == Target;
}
