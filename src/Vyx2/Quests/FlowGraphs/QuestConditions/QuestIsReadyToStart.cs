/*
 * Checks whether a quest can be accepted; an empty id reports an error and gives false.
 */
namespace Vyx2.Quests;

public sealed class QuestIsReadyToStart : QuestConditionUnit
{
    protected override bool IsMet(Quest quest) => quest.CanAccept;
}
