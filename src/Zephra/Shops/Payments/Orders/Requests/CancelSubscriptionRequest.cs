/*
 * Asks the payments service to delete the player's subscription; a successful answer gives true,
 * whatever its body says.
 */
using Zephra.Account;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class CancelSubscriptionRequest : ServiceBaseRequest<bool>
{
    public CancelSubscriptionRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetPayments(), needsAuthorization: true)
    {
        // The id is escaped because it stands in the query; without a profile it is empty.
        Request.Url = $"{BaseUrl}/api/subscription/delete?ProfileId={Uri.EscapeDataString(DataModels.Get<UserSession>().Profile?.Id ?? "")}";
        Request.Verb = "POST";
        Request.AddHeader("Content-Type", "application/json");
    }

    protected override bool GetSuccessValue(HttpResponseData response) => true;
}
