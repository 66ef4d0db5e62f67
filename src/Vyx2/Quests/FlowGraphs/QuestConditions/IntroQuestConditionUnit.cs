namespace Vyx2.Quests;

/// <summary>A condition on a quest that can be named by a text or by an <see cref="IntroQuestId"/>.</summary>
public abstract class IntroQuestConditionUnit : QuestConditionUnit
{
    private readonly ValueInput<IntroQuestId> id;

    protected IntroQuestConditionUnit() => id = AddValueInput("ID", IntroQuestId.none);

    protected override bool IsMetWithoutId() => IsMet(QuestManager.GetQuest(id.Value));
}
