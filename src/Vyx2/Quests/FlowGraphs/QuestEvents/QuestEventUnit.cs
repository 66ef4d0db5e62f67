namespace Vyx2.Quests;

/// <summary>Base class for events of a quest. The quest is named by one of two inputs: a text or an <see cref="IntroQuestId"/>.</summary>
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
