namespace Zephra.Net;

public sealed class PresenceNotificationAcceptedTAndCPayload : PresenceNotificationBasePayload
{
    /// <summary>Tells who has answered, and whether he has accepted or refused the terms.</summary>
    public string? AcceptanceType { get; set; }
}
