using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks for the store's description of a creation.</summary>
public sealed class GetUGCInfoRequest : CreationStoreRequest<PGCDownloadingInfoBase>
{
    private const int NotFound = 404;

    public GetUGCInfoRequest(string itemId) => SetPath("v2", "profiles", "content", itemId);

    protected override PGCDownloadingInfoBase? GetSuccessValue(HttpResponseData response) => PgcServiceDataConverter.DeserializeGetUgcRequest(TextOf(response));

    /// <summary>Does not report "not found": its maker may have deleted a creation, or hidden it, since somebody learned its id.</summary>
    protected override void LogServiceError()
    {
        if (GetResponseCode() != NotFound)
            base.LogServiceError();
    }
}
