namespace Zephra.Account;

/// <summary>A request concerning push messages, which reach the player while the game is closed.</summary>
public sealed class PushNotificationEvent(PushNotificationEventType type, IPushNotificationPayload? payload = null) : EventBase
{
    public PushNotificationEventType Type { get; } = type;

    public IPushNotificationPayload? Payload { get; } = payload;
}
