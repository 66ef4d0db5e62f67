namespace Zephra.Net;

public sealed class PresenceNotificationAcceptedTAndCPayload : PresenceNotificationBasePayload
{
    /// <summary>Says who has accepted the terms.</summary>
    public string? AcceptanceType { get; set; }
}
