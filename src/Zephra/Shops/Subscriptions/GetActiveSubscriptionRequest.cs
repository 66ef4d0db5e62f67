/*
 * Asks the subscriptions service for the summary of the current player's profile, whose id is read
 * when the request is created.
 */
using Newtonsoft.Json;
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

/// <summary>Gives null if the player has no subscription.</summary>
public sealed class GetActiveSubscriptionRequest : ServiceBaseRequest<GetActiveSubscriptionResponse?>
{
    public GetActiveSubscriptionRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetSubscriptions(), needsAuthorization: true) =>
        SetPath("v1", "subscriptions", "profiles", DataModels.Get<UserSession>().Profile?.Id, "summary");

    /// <summary>
    /// Having no subscription is a normal result, so an empty body gives null; text that is not
    /// valid JSON still throws.
    /// </summary>
    protected override GetActiveSubscriptionResponse? GetSuccessValue(HttpResponseData response) =>
        response is HttpResponseDataText { Text: { Length: > 0 } text } ? JsonConvert.DeserializeObject<GetActiveSubscriptionResponse>(text) : null;

    protected override GetActiveSubscriptionResponse? GetEmptyValue() => null;
}
