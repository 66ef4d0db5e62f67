/*
 * Serves the web checkout and the page for ending a subscription. BeginCheckout turns the
 * visitor's code into an order and leads to its page under a new key; WithOrder then shows the
 * question, passes the form to Answer, or shows the receipt, depending on the order's state.
 * Ending a subscription takes the same path, but its key is a payment code instead of an order's
 * key.
 */
using System.Text;
using LocalBackend.Account;
using LocalBackend.Net;
using Microsoft.AspNetCore.WebUtilities;

namespace LocalBackend.Shops;

/// <summary>
/// The pages on which players pay and end subscriptions. The address that the game opens leads at once to another one, which contains only a
/// random key. Nothing is paid or ended before the player sends the form on that page.
/// </summary>
internal sealed class PaymentPages(Backend backend, OfferBook book, PaymentCodes codes) : IService
{
    /// <summary>
    /// The purpose is stored with the code, so a code that opens a page cannot end a subscription,
    /// nor the other way round.
    /// </summary>
    private const string Unsubscribing = "unsubscribe";
    private const int FormLimit = 256;

    public string Id => "payments";

    public void Map(Routes routes)
    {
        routes.Get("/Initialize", Access.Anyone, BeginCheckout);
        routes.Get("/order", Access.Anyone, call => WithOrder(call, order => Texts(call).Question(order, NameOf(call, order.BuyerId))));
        routes.Post("/order", Access.Anyone, call => WithOrder(call, order => Answer(call, order)), FormLimit);
        routes.Get("/Unsubscribe.html", Access.Anyone, BeginUnsubscribing);
        routes.Get("/subscription", Access.Anyone, call => WithSubscription(call, codes.Holder(call.Db, Key(call), Unsubscribing), subscription =>
            Texts(call).UnsubscribeQuestion(subscription, NameOf(call, subscription.Order.BuyerId))));
        // Showing the page leaves the code valid, so it can be reloaded. Sending the form spends
        // the code, whichever answer it holds.
        routes.Post("/subscription", Access.Anyone, call => WithSubscription(call, codes.Spend(call.Db, Key(call), Unsubscribing), subscription =>
            Unsubscribe(call, subscription)), FormLimit);
    }

    private static string Key(Call call) => call.Query("key") ?? "";

    /// <summary>
    /// A missing or unknown answer counts as a refusal.
    /// </summary>
    private static bool IsConfirmed(Call call) => QueryHelpers.ParseQuery(Encoding.UTF8.GetString(call.Body)).GetValueOrDefault("answer") == "confirm";

    private static string? NameOf(Call call, string? profileId) => profileId is null ? null : Profiles.Get(call.Db, profileId).Name;

    /// <summary>
    /// Status 303 makes the browser fetch the next page with GET, so reloading it does not send a
    /// form again. The other headers keep the key out of caches and out of the Referer header.
    /// </summary>
    private static Reply LeadTo(string page, string key) =>
        Reply.Empty(303).With("Location", $"{page}?key={key}").With("Cache-Control", "no-store").With("Referrer-Policy", "no-referrer");

    private CheckoutTexts Texts(Call call) => new(backend.Words(call));

    private Reply WithSubscription(Call call, string? profileId, Func<Subscription, Reply> answer) =>
        profileId is null ? Texts(call).Gone : Subscriptions.Find(call.Db, profileId) is { } subscription ? answer(subscription) : Texts(call).NoSubscription;

    private Reply Unsubscribe(Call call, Subscription subscription)
    {
        if (!IsConfirmed(call))
            return Texts(call).StillSubscribed;

        var profileId = subscription.Order.BuyerId!;
        Subscriptions.End(call, profileId);
        return Texts(call).Unsubscribed(Memberships.Expiry(call.Db, profileId)!.Value);
    }

    private Reply BeginUnsubscribing(Call call) =>
        codes.Visitor(call) is { } profileId ? LeadTo("subscription", codes.Issue(call.Db, profileId, Unsubscribing, TimeSpan.FromHours(1))) : Texts(call).Gone;

    private Reply BeginCheckout(Call call)
    {
        // This spends a code, so it must run only once per request; a second call would not find
        // the same code.
        var visitor = codes.Visitor(call);
        if (book.Find(call.Query("offerId")) is not { } offer)
            return Texts(call).Refused("This offer has ended.", 404);
        if (visitor is null && !offer.IsGift)
            return Texts(call).Gone;
        if (book.Objection(call.Db, offer, visitor) is { } objection)
            return Texts(call).Refused(objection);

        // A gift is stored without a buyer even if the visitor is known, and that is what makes
        // its pages speak of a code.
        var order = Order.Create(call.Db, offer.IsGift ? null : visitor, isWeb: true, offer, call.Query("ItemsGender", 0), backend.Clock.Now);
        return LeadTo("order", order.IssueKey(call.Db));
    }

    /// <summary>
    /// A paid order gets its receipt for the form as well, so sending the form twice does not pay
    /// twice. Unpaid orders are found for one day, paid ones without a limit.
    /// </summary>
    private Reply WithOrder(Call call, Func<Order, Reply> whileUnpaid) => Order.FindByKey(call.Db, Key(call), backend.Clock.Now) switch
    {
        null or { IsWeb: false } => Texts(call).Gone,
        { IsPaid: true } order => Texts(call).Receipt(order, NameOf(call, order.BuyerId), order.Offer.IsGift ? GiftCodes.Of(Key(call)) : null),
        var order => whileUnpaid(order),
    };

    private Reply Answer(Call call, Order order)
    {
        if (!IsConfirmed(call))
        {
            order.Cancel(call.Db);
            return Texts(call).Cancelled;
        }

        // The order may be hours old, so the conditions are checked again. This has to precede
        // MarkPaid, or a welcome offer would be refused because of its own payment.
        if (book.Objection(call.Db, order.Offer, order.BuyerId) is { } objection)
            return Texts(call).Refused(objection);

        order.MarkPaid(call.Db, backend.Clock.Now);
        // The gift code is derived from the page's key, so the receipt can calculate the same code
        // from its address.
        if (order.Offer.IsGift)
            GiftCodes.Issue(call.Db, order, Key(call));
        else
            Deliveries.Deliver(backend, call, order);
        return LeadTo("order", Key(call));
    }
}
