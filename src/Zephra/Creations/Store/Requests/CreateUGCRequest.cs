using Zephra.Net;

namespace Zephra.Creations;

public sealed class CreateUGCRequest : CreationStoreRequest<UgcItem>
{
    public CreateUGCRequest(
        string profileId, string? type, string? title, string? privacyStatus, string[]? participantIds, string? defaultSnapshotResourceType,
        List<PgcUploadingResource>? resources)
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

    protected override UgcItem? GetSuccessValue(HttpResponseData response) => UgcServiceDataConverter.DeserializeUgcItem(TextOf(response));

    protected override UgcItem GetFailureValue(HttpResponseData httpResponse) => throw new ServiceException("Failed to create UGC - " + httpResponse.ErrorMessage);

    protected override UgcItem GetDefaultValue() => throw new ServiceException("Failed to create UGC - default");
}
