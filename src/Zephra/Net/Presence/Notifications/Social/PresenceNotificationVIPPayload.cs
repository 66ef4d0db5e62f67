namespace Zephra.Net;

/// <summary>Sent when a friend has become a VIP.</summary>
public sealed class PresenceNotificationVIPPayload : PresenceNotificationBasePayload
{
    public string ProfileId { get; set; } = "";

    public DateTimeOffset LastTierExpiry { get; set; }

    public string? VipTierBefore { get; set; }

    public string? VipTierAfter { get; set; }
}
