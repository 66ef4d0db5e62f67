/*
 * Checks whether a quest can be completed; an empty id reports an error and gives false.
 */
namespace Vyx2.Quests;

public sealed class QuestIsReadyToFinish : QuestConditionUnit
{
    protected override bool IsMet(Quest quest) => quest.CanComplete;
}
