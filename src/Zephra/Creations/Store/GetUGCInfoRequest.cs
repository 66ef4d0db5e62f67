/*
 * Fetches a creation's description by its id alone, without naming owner or game.
 * PgcServiceDataConverter parses the JSON answer; a missing text is read as empty, which gives
 * null.
 */
using Zephra.Net;

namespace Zephra.Creations;

/// <summary>Asks what the store says of a creation.</summary>
public sealed class GetUGCInfoRequest : ServiceBaseRequest<PGCDownloadingInfoBase>
{
    public GetUGCInfoRequest(string itemId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileGeneratedContent(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v2/profiles/content/{itemId}";

    protected override PGCDownloadingInfoBase? GetSuccessValue(HttpResponseData response) =>
        PgcServiceDataConverter.DeserializeGetUgcRequest(((HttpResponseDataText)response).Text ?? "");
}
