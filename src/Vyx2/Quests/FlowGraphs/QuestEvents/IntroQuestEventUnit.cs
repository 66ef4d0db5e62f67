namespace Vyx2.Quests;

/// <summary>Something has happened that concerns a part of the tour.</summary>
public abstract class IntroQuestEventUnit : FlowEventUnit
{
    private readonly ValueInput<IntroQuestId> target;

    protected IntroQuestEventUnit(string key) => target = AddValueInput(key, IntroQuestId.none);

    public override bool ShouldTrigger(object? argument) => argument is IntroQuestId id && id == target.Value;
}
