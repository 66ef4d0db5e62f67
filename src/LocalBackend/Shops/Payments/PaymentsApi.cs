/*
 * Takes an app's purchase through three requests: Create stores an order, CheckOut issues its
 * token, and Callback accepts a receipt with that token, marks the order as paid and delivers it.
 * Orders made here are not web orders, and web orders are refused, so the two ways of paying stay
 * apart.
 */
using System.Text.RegularExpressions;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Handles purchases in phone stores. Since only play money is used, a receipt is valid if it contains the token of its order.</summary>
internal sealed partial class PaymentsApi(Backend backend, OfferBook book) : IService
{
    /// <summary>
    /// Sent with each refused receipt; the reason codes below tell the cases apart.
    /// </summary>
    private const int ReceiptRefused = 7014;
    private const int PurchaseNotComplete = 7;
    private const int NotForThisProfile = 10;
    private const int OrderNotFound = 18;

    public string Id => "paymentsapi";

    public void Map(Routes routes)
    {
        routes.Get("/v2/payment-offer/{offerId}", Access.Player, Create);
        routes.Post("/v1/payment-order/{orderId}/checkout", Access.Player, CheckOut);
        routes.Post("/v2/payment-order/{profileId}/callback", Access.Self, Callback);
    }

    private static Reply Refuse(int reason, string message) =>
        Reply.Json(new JObject { ["errorCode"] = ReceiptRefused, ["errorReasonCode"] = reason, ["message"] = message }, 400);

    /// <summary>
    /// Each checkout issues a new token, which makes the previous one invalid. Unknown, paid, web
    /// and other players' orders all get the same answer.
    /// </summary>
    private static Reply CheckOut(Call call) =>
        Order.Find(call.Db, call.Route("orderId")) is { IsWeb: false, IsPaid: false } order && order.BuyerId == call.Player.ProfileId
            ? Reply.Json(new JObject { ["PublicTransactionId"] = order.Id, ["TransactionToken"] = order.IssueKey(call.Db) })
            : throw Refusal.NotFound("orderNotFound");

    /// <summary>
    /// Finds 64 lowercase hexadecimal digits that stand as a word of their own, wherever they are
    /// in the payload.
    /// </summary>
    [GeneratedRegex(@"\b[0-9a-f]{64}\b")]
    private static partial Regex Token();

    private Reply Create(Call call)
    {
        // Gift offers are treated as unknown, since an order from here needs a buyer.
        if (book.Find(call.Route("offerId")) is not { IsGift: false } offer)
            throw Refusal.NotFound("offerNotFound");
        if (book.Objection(call.Db, offer, call.Player.ProfileId) is not null)
            throw new Refusal(403, "offerNotForProfile");

        // As it is not a web order, it is neither deleted by later orders nor too old after a day.
        var order = Order.Create(call.Db, call.Player.ProfileId, isWeb: false, offer, call.Query("ItemsGender", 0), backend.Clock.Now);
        return Reply.Json(new JObject { ["OrderId"] = order.Id });
    }

    private Reply Callback(Call call)
    {
        var receipt = Call.Optional(call.Json<JObject>()["ProviderCallback"]);
        if (receipt?["TransactionStatusId"].AsText() != "SUCCESS")
            return Refuse(PurchaseNotComplete, "The store has not been paid.");
        if (Order.FindByKey(call.Db, Token().Match(receipt["Payload"].AsText() ?? "").Value, backend.Clock.Now) is not { IsWeb: false } order)
            return Refuse(OrderNotFound, "The receipt names no order.");
        if (order.BuyerId != call.ProfileId)
            return Refuse(NotForThisProfile, "The order is that of another player.");
        // A repeated receipt succeeds without a second delivery. This must precede the objections,
        // or a paid subscription would be refused because it exists already.
        if (order.IsPaid)
            return Reply.Empty();
        if (book.Objection(call.Db, order.Offer, order.BuyerId) is { } objection)
            return Refuse(NotForThisProfile, objection);

        order.MarkPaid(call.Db, backend.Clock.Now);
        Deliveries.Deliver(backend, call, order);
        return Reply.Empty();
    }
}
