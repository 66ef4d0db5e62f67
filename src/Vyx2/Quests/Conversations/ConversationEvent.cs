namespace Vyx2.Quests;

/// <summary>Reports an answer of the player in a conversation that affects a quest.</summary>
/// <param name="type">What the answer means for the quest.</param>
/// <param name="conversationId">Id of the conversation. Empty if a flow graph has sent the event instead of the player.</param>
/// <param name="data">Usually the id of the quest.</param>
public sealed class ConversationEvent(ConversationEventType type, string conversationId, string? data) : EventBase
{
    public ConversationEventType Type { get; } = type;

    public string ConversationId { get; } = conversationId;

    public string? Data { get; } = data;
}
