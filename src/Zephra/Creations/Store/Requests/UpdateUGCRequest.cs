/*
 * Replaces a stored creation, or only its title and privacy, with a signed PUT to its id. Both
 * constructors end in the longer one.
 */
namespace Zephra.Creations;

public sealed class UpdateUGCRequest : SaveUGCRequest
{
    /// <summary>Changes the title and who may see the creation, but not its files.</summary>
    public UpdateUGCRequest(string ugcId, string profileId, string? title, string? privacyStatus)
        : this(ugcId, profileId, title, privacyStatus, null, null, null)
    {
    }

    /// <summary>
    /// Type is not a parameter and stays null in the body. Null resources come from the short
    /// constructor, which leaves the files alone.
    /// </summary>
    public UpdateUGCRequest(
        string ugcId, string profileId, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource>? resources)
        : base("update")
    {
        SetAddress("PUT", profileId, "content", ugcId);
        SetSignedBody(new PgcUploadingBase
        {
            Resources = resources,
            DefaultSnapshotType = defaultSnapshotResourceType,
            ParticipantIds = participantIds,
            PrivacyStatus = privacyStatus,
            Title = title,
        }.ToBson());
    }
}
