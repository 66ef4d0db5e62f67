/*
 * Starts a flow when the quest named by the base class's inputs is accepted.
 */
namespace Vyx2.Quests;

public sealed class QuestAcceptedEvent : QuestEventUnit
{
    public override string EventName => VYXEvents.QuestAccepted;
}
