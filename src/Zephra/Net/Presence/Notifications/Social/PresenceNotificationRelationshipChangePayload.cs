namespace Zephra.Net;

public sealed class PresenceNotificationRelationshipChangePayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public string? RequesterProfileId { get; set; }

    public string? ProfileIdOfRelation { get; set; }

    /// <summary>The player has heard of the same request today, so it comes without a sound.</summary>
    public bool IsRepeated { get; set; }
}
