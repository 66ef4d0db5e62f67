/*
 * Fetches the details of a subscription; neither path nor parameters name a player, only the
 * authorization goes along.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetSubscriptionRequest : ServiceBaseRequest<SubscriptionData>
{
    public GetSubscriptionRequest()
        : base(DataModels.Get<DiscoveryDataModel>().GetPayments(), needsAuthorization: true) => SetPath("api", "subscription", "details");

    protected override SubscriptionData? GetSuccessValue(HttpResponseData response) => PaymentJson.Read<SubscriptionData>(response);
}
