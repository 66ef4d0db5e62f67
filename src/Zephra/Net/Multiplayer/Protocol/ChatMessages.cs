namespace Zephra.Net;

public sealed class MultiplayerChatSendMessage(string message)
    : MultiplayerSocketMessageTyped<MultiplayerChatMessagePayload>(MultiplayerMessageType.ChatMessageSend, new(message));

public sealed record MultiplayerChatMessagePayload(string Message) : SocketPayload;

public sealed record MultiplayerChatMessageResponse(int SessionId, string? ProfileId, string? Message, FilteringInfo? FilteringInfo) : SocketPayload;

/// <summary>Publishes each chat line that arrives as a <see cref="ChatFeedEvent"/>.</summary>
public abstract class MultiplayerChatHandler(string type) : SocketMessageHandlerFromJsonString<MultiplayerChatMessageResponse>(type, Append)
{
    public static void Append(MultiplayerChatMessageResponse line) => EventBus.Instance.Publish(
        new ChatFeedEvent(ChatFeedEventType.APPEND_MESSAGE, new ChatFeedMessagePayload(line.Message ?? "", line.ProfileId, line.FilteringInfo)));
}

/// <summary>Handles the chat lines of other players.</summary>
public sealed class MultiplayerChatMessageReceivedHandler() : MultiplayerChatHandler(MultiplayerMessageType.ChatMessageReceived);

/// <summary>Handles the player's own chat lines, which the server sends back after filtering them.</summary>
public sealed class MultiplayerChatMessageSendResponseHandler() : MultiplayerChatHandler(MultiplayerMessageType.ChatMessageSendResponse);
