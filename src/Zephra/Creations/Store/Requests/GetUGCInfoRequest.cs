using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks for the store's description of a creation.</summary>
public sealed class GetUGCInfoRequest : CreationStoreRequest<PGCDownloadingInfoBase>
{
    public GetUGCInfoRequest(string itemId) => SetPath("v2", "profiles", "content", itemId);

    /// <summary>A creation may have been deleted or hidden since somebody learned its id.</summary>
    protected override bool MayBeMissing => true;

    protected override PGCDownloadingInfoBase? GetSuccessValue(HttpResponseData response) => PgcServiceDataConverter.DeserializeGetUgcRequest(TextOf(response));
}
