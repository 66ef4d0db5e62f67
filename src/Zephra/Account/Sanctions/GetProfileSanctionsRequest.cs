/*
 * Fetches a player's sanctions. The result is null both when there is no sanction and when the
 * request failed, so callers need IsKnownToBeFree to tell these apart.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Account;

public sealed class GetProfileSanctionsRequest : ServiceBaseRequest<ProfileSanctions>
{
    public GetProfileSanctionsRequest(string? profileId, bool includeAlerts)
        : base(DataModels.Get<DiscoveryDataModel>().GetProfileSanctions(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/profiles/{profileId}/sanction?includeAlert={includeAlerts}";

    /// <summary>True if the service has confirmed that the player has no sanction; false if it did not answer.</summary>
    public bool IsKnownToBeFree { get; private set; }

    protected override ProfileSanctions? GetSuccessValue(HttpResponseData response)
    {
        var sanctions = JsonConvert.DeserializeObject<ProfileSanctions>(((HttpResponseDataText)response).Text ?? "");
        // An empty body deserialises to null and therefore counts as no sanction.
        IsKnownToBeFree = string.IsNullOrEmpty(sanctions?.Sanction);
        return IsKnownToBeFree ? null : sanctions;
    }

    protected override ProfileSanctions? GetFailureValue(HttpResponseData httpResponse)
    {
        // A 404 is an answer too: no sanction exists. Other failures leave the question open.
        IsKnownToBeFree = httpResponse.StatusCode == 404;
        return null;
    }
}
