namespace Zephra.Net;

/// <summary>Somebody whom the player sees or knows has a new name or membership.</summary>
public sealed class PresenceNotificationProfileUpdatedPayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }
}
