/*
 * Starts a flow when the quest named by the base class's inputs is abandoned.
 */
namespace Vyx2.Quests;

public sealed class QuestAbandoned : QuestEventUnit
{
    public override string EventName => VYXEvents.QuestAbandoned;
}
