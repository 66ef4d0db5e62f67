namespace Zephra.Creations;

public sealed class PresenceNotificationPgcCreatedPayload
{
    public string ContentId { get; set; } = "";

    public string Type { get; set; } = "";

    public string? ProfileId { get; set; }
}
