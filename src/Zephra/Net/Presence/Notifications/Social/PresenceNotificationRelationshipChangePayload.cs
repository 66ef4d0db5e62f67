namespace Zephra.Net;

public sealed class PresenceNotificationRelationshipChangePayload : PresenceNotificationBasePayload
{
    public string? ProfileId { get; set; }

    public string? RequesterProfileId { get; set; }

    public string? ProfileIdOfRelation { get; set; }
}
