namespace Vyx2.Quests;

/// <summary>Base class for events that concern a certain step or chapter of the guided tour.</summary>
public abstract class IntroQuestEventUnit : FlowEventUnit
{
    private readonly ValueInput<IntroQuestId> target;

    protected IntroQuestEventUnit(string key) => target = AddValueInput(key, IntroQuestId.none);

    public override bool ShouldTrigger(object? argument) => argument is IntroQuestId id && id == target.Value;
}
