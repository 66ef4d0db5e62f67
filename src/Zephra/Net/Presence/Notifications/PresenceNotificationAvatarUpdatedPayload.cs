namespace Zephra.Net;

/// <summary>A friend has changed his looks.</summary>
public sealed class PresenceNotificationAvatarUpdatedPayload
{
    public string? ProfileId { get; set; }
}
