using Zephra.Net;

namespace Zephra.Creations;

public sealed class UpdateUGCRequest : CreationStoreRequest<UgcItem>
{
    /// <summary>Changes the title and who may see the creation, and leaves its files alone.</summary>
    public UpdateUGCRequest(string ugcId, string profileId, string? title, string? privacyStatus)
        : this(ugcId, profileId, title, privacyStatus, null, null, null)
    {
    }

    public UpdateUGCRequest(
        string ugcId, string profileId, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource>? resources)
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

    protected override UgcItem? GetSuccessValue(HttpResponseData response) => UgcServiceDataConverter.DeserializeUgcItem(TextOf(response));

    protected override UgcItem GetFailureValue(HttpResponseData httpResponse) => throw new ServiceException("Failed to update UGC - " + httpResponse.ErrorMessage);

    protected override UgcItem GetDefaultValue() => throw new ServiceException("Failed to update UGC - default");
}
