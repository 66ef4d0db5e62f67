/*
 * Checks whether a quest is available, named by text or else by its IntroQuestId.
 */
namespace Vyx2.Quests;

public sealed class QuestIsAvailable : IntroQuestConditionUnit
{
    protected override bool IsMet(Quest quest) => quest.IsAvailable;
}
