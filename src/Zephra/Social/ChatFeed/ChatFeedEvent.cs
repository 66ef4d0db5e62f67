namespace Zephra.Social;

public enum ChatFeedEventType
{
    APPEND_MESSAGE = 0,
}

/// <summary>Somebody has said something where the player is.</summary>
public sealed class ChatFeedEvent(ChatFeedEventType type, IChatFeedPayload? payload) : EventBase
{
    public ChatFeedEventType Type { get; } = type;

    public IChatFeedPayload? Payload { get; } = payload;
}

/// <summary>Marks what a <see cref="ChatFeedEvent"/> can carry.</summary>
public interface IChatFeedPayload;

/// <param name="Message">As the server gives it.</param>
/// <param name="Sender">The speaker's profile id.</param>
/// <param name="FilteringInfo">What is not fit for all eyes.</param>
public sealed record ChatFeedMessagePayload(string Message, string? Sender, FilteringInfo? FilteringInfo) : IChatFeedPayload;
