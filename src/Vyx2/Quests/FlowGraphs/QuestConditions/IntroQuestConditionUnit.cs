namespace Vyx2.Quests;

/// <summary>The same for a quest that may also be named as a part of the tour.</summary>
public abstract class IntroQuestConditionUnit : QuestConditionUnit
{
    private readonly ValueInput<IntroQuestId> id;

    protected IntroQuestConditionUnit() => id = AddValueInput("ID", IntroQuestId.none);

    protected override bool IsMetWithoutId() => IsMet(QuestManager.GetQuest(id.Value));
}
