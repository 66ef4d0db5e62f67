/*
 * Checks whether a quest can be accepted or completed, so either end of it counts.
 */
namespace Vyx2.Quests;

public sealed class QuestIsReadyToStartOrFinish : QuestConditionUnit
{
    protected override bool IsMet(Quest quest) => quest.CanAccept || quest.CanComplete;
}
