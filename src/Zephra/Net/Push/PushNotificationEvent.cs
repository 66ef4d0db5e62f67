namespace Zephra.Net;

public enum PushNotificationEventType
{
    INITIALIZE = 0,
    SEND_TOKEN_TO_BACKEND = 1,
    OPEN_CONVERSATION_PANEL = 2,
}

/// <summary>Concerns the messages that reach a player while the game is closed.</summary>
public sealed class PushNotificationEvent(PushNotificationEventType type, IPushNotificationPayload? payload = null) : EventBase
{
    public PushNotificationEventType Type { get; } = type;

    public IPushNotificationPayload? Payload { get; } = payload;
}
