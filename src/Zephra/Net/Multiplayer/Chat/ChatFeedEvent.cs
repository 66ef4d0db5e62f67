namespace Zephra.Net;

/// <summary>Somebody has said something where the player is.</summary>
public sealed class ChatFeedEvent(ChatFeedEventType type, IChatFeedPayload? payload) : EventBase
{
    public ChatFeedEventType Type { get; } = type;

    public IChatFeedPayload? Payload { get; } = payload;
}
