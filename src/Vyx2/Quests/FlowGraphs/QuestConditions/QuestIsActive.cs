/*
 * Checks whether a quest is active, named by text or else by its IntroQuestId.
 */
namespace Vyx2.Quests;

public sealed class QuestIsActive : IntroQuestConditionUnit
{
    protected override bool IsMet(Quest quest) => quest.IsActive;
}
