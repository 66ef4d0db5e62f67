/*
 * Asks the moderation service, on behalf of the signed-in player, for the trust level configured
 * for a game.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public sealed class GetTrustLevelRequest : ServiceBaseRequest<GetTrustLevelResponse>
{
    public GetTrustLevelRequest(string? gameId)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileModerationText(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/games/{gameId}/configuration/trust-level";

    /// <summary>
    /// Json.NET gives null for an empty text or a JSON null; PermissionsService turns a missing
    /// answer into an exception.
    /// </summary>
    protected override GetTrustLevelResponse? GetSuccessValue(HttpResponseData response) =>
        JsonConvert.DeserializeObject<GetTrustLevelResponse>(((HttpResponseDataText)response).Text!);
}
