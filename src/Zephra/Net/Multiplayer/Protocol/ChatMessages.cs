namespace Zephra.Net;

public sealed class MultiplayerChatSendMessage(string message)
    : MultiplayerSocketMessageTyped<MultiplayerChatMessagePayload>(MultiplayerMessageType.ChatMessageSend, new(message));

public sealed record MultiplayerChatMessagePayload(string Message) : SocketPayload;

public sealed record MultiplayerChatMessageResponse(int SessionId, string? ProfileId, string? Message, FilteringInfo? FilteringInfo) : SocketPayload;

/// <summary>Hands a line to whoever shows the chat.</summary>
public abstract class MultiplayerChatHandler(string type) : SocketMessageHandlerFromJsonString<MultiplayerChatMessageResponse>(type, Append)
{
    public static void Append(MultiplayerChatMessageResponse line) => EventBus.Instance.Publish(
        new ChatFeedEvent(ChatFeedEventType.APPEND_MESSAGE, new ChatFeedMessagePayload(line.Message ?? "", line.ProfileId, line.FilteringInfo)));
}

/// <summary>For the lines of others.</summary>
public sealed class MultiplayerChatMessageReceivedHandler() : MultiplayerChatHandler(MultiplayerMessageType.ChatMessageReceived);

/// <summary>For the player's own lines, as the filter has left them.</summary>
public sealed class MultiplayerChatMessageSendResponseHandler() : MultiplayerChatHandler(MultiplayerMessageType.ChatMessageSendResponse);
