namespace Zephra.Net;

/// <summary>A friend has changed his looks.</summary>
public sealed class PresenceNotificationAvatarUpdatedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public string? ContentId { get; set; }
}
