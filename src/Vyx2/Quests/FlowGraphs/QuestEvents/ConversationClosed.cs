/*
 * Starts a flow when a conversation closes; the base class compares the conversation id.
 */
namespace Vyx2.Quests;

public sealed class ConversationClosed : ConversationEventUnit
{
    public override string EventName => VYXEvents.ConversationClosed;
}
