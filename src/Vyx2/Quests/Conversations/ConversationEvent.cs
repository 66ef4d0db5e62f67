namespace Vyx2.Quests;

/// <summary>The player has given an answer that concerns a quest.</summary>
/// <param name="type">What it means.</param>
/// <param name="conversationId">Empty where a flow graph answers for him.</param>
/// <param name="data">The id of the quest.</param>
public sealed class ConversationEvent(ConversationEventType type, string conversationId, string? data) : EventBase
{
    public ConversationEventType Type { get; } = type;

    public string ConversationId { get; } = conversationId;

    public string? Data { get; } = data;
}
