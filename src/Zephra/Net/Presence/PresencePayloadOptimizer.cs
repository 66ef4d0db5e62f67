namespace Zephra.Net;

/// <summary>A payload that knows the type of message that brings it, and its own name.</summary>
public abstract class PresencePayloadOptimizer(string presenceNotification, string localNotification) : PresenceNotificationBasePayload
{
    public string PresenceEvent { get; } = presenceNotification;

    public string LocalEvent { get; } = localNotification;
}
