namespace Zephra.Net;

/// <summary>Sent when the name or membership of a friend, or of somebody in the same room, has changed.</summary>
public sealed class PresenceNotificationProfileUpdatedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }
}
