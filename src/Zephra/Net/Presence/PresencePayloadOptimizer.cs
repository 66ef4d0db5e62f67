namespace Zephra.Net;

/// <summary>A notification payload that names the message type and the event with which it arrives.</summary>
public abstract class PresencePayloadOptimizer(string presenceNotification, string localNotification) : PresenceNotificationBasePayload
{
    public string PresenceEvent { get; } = presenceNotification;

    public string LocalEvent { get; } = localNotification;
}
