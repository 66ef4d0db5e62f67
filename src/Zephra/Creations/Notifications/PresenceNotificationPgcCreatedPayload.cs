/*
 * Carries the backend's notice of a new creation. UGCPresenceSetup passes only ContentId and Type
 * on, as a UgcCreatedEvent.
 */
using Zephra.Net;

namespace Zephra.Creations;

public sealed class PresenceNotificationPgcCreatedPayload : PresenceNotificationBasePayload
{
    public string ContentId { get; set; } = "";

    public string Type { get; set; } = "";

    public string? ProfileId { get; set; }

    public string? SenderProfileId { get; set; }

    public string? DefaultSnapshotType { get; set; }

    public string[]? ParticipantIds { get; set; }
}
