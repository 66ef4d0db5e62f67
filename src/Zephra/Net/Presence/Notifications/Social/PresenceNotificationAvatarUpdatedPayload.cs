namespace Zephra.Net;

/// <summary>Sent when a friend has changed his avatar.</summary>
public sealed class PresenceNotificationAvatarUpdatedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public string? ContentId { get; set; }
}
