namespace Zephra.Net;

public sealed class PresenceNotificationRelationshipChangePayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public string? RequesterProfileId { get; set; }

    public string? ProfileIdOfRelation { get; set; }

    /// <summary>True if the player was already notified of the same request today; the client then plays no sound.</summary>
    public bool IsRepeated { get; set; }
}
