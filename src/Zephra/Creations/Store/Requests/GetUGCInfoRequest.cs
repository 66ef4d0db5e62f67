using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks for the store's description of a creation.</summary>
public sealed class GetUGCInfoRequest : CreationStoreRequest<PGCDownloadingInfoBase>
{
    public GetUGCInfoRequest(string itemId) => SetPath("v2", "profiles", "content", itemId);

    protected override PGCDownloadingInfoBase? GetSuccessValue(HttpResponseData response) => PgcServiceDataConverter.DeserializeGetUgcRequest(TextOf(response));
}
