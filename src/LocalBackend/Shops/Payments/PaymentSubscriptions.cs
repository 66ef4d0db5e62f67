using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal sealed class PaymentSubscriptions(Backend backend) : IService
{
    public string Id => "paymentsubscriptions";

    /// <summary>Games tell the player when his subscription is renewed, so they hear only of one that will be.</summary>
    public void Map(Routes routes) => routes.Get("/v1/subscriptions/profiles/{profileId}/summary", Access.Self, call =>
        Subscriptions.Find(call.Db, call.ProfileId) is { } subscription && Subscriptions.WillRenew(call.Db, call.ProfileId, backend.Clock.Now)
            ? Reply.Json(Summary(subscription))
            : Reply.Empty());

    private JObject Summary(Subscription subscription) => new()
    {
        ["gameId"] = backend.Settings.GameId,
        ["paymentProvider"] = Subscriptions.Provider,
        ["nextRenewalDate"] = subscription.Renews.UtcDateTime,
        ["contentId"] = subscription.Order.Offer.Id,
    };
}
