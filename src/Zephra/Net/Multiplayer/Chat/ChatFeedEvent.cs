namespace Zephra.Net;

/// <summary>Published when somebody says something in the room that the player is in.</summary>
public sealed class ChatFeedEvent(ChatFeedEventType type, IChatFeedPayload? payload) : EventBase
{
    public ChatFeedEventType Type { get; } = type;

    public IChatFeedPayload? Payload { get; } = payload;
}
