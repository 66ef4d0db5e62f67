/*
 * Posts a new creation to the player's content in this game. The constructor prepares everything:
 * the creation is turned into BSON once, and those same bytes are signed and sent. SaveUGCRequest
 * reads the answer.
 */
namespace Zephra.Creations;

public sealed class CreateUGCRequest : SaveUGCRequest
{
    public CreateUGCRequest(
        string profileId, string? type, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource>? resources)
        : base("create")
    {
        SetAddress("POST", profileId, "content");
        SetSignedBody(new PgcUploadingBase
        {
            Resources = resources,
            DefaultSnapshotType = defaultSnapshotResourceType,
            ParticipantIds = participantIds,
            PrivacyStatus = privacyStatus,
            Title = title,
            Type = type,
        }.ToBson());
    }
}
