namespace Zephra.Net;

/// <summary>A friend has become a VIP.</summary>
public sealed class PresenceNotificationVIPPayload
{
    public string ProfileId { get; set; } = "";

    public DateTimeOffset LastTierExpiry { get; set; }
}
