using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Net;

namespace LocalBackend.Shops;

/// <summary>What the pages of payments say.</summary>
internal static class CheckoutTexts
{
    private const string PlayMoney = "This is play money. Nothing is charged.";

    public static Reply Gone => Html.Page(
        "This page no longer works", Html.Of($"<p>It was used already, is too old, or a newer one has replaced it. Begin again in the game.</p>"), 410);

    public static Reply Cancelled => Html.Page("Nothing was bought", Html.Of($"<p>You can close this page and go back to the game.</p>"));

    public static Reply NoSubscription => Html.Page("You have no subscription", Html.Of($"<p>There is nothing to end. You can close this page.</p>"));

    public static Reply StillSubscribed => Html.Page("Your subscription goes on", Html.Of($"<p>You can close this page and go back to the game.</p>"));

    public static Reply Refused(string reason, int status = 409) =>
        Html.Page("Nothing was bought", Html.Of($"""<p class="problem">{reason}</p><p>You can close this page and go back to the game.</p>"""), status);

    public static Reply Question(Order order, string? buyer) => Html.Page(PlayMoney, Html.Of($"""
        <p>{(buyer is null ? Html.Of($"You get a code to give away. Whoever redeems it gets:") : Html.Of($"This is for <b>{buyer}</b>:"))}</p>
        {Package(order)}
        {Buttons("Confirm", "Cancel")}
        """));

    public static Reply Receipt(Order order, string? buyer, string? giftCode) => Html.Page("Thank you!", giftCode is null
        ? Html.Of($"{Package(order)}<p>It belongs to <b>{buyer}</b> now. You can close this page and go back to the game.</p><p>{PlayMoney}</p>")
        : Html.Of($"""
            <p>Give this code to somebody. One player can redeem it, in the game's options.</p>
            <p class="code">{giftCode}</p>
            {Package(order)}<p>{PlayMoney}</p>
            """));

    public static Reply UnsubscribeQuestion(Subscription subscription, string? name) => Html.Page("End your subscription?", Html.Of($"""
        <p><b>{name}</b> has <b>{subscription.Order.Offer.Name}</b>, which would be renewed on {Day(subscription.Renews)}. The days that you have stay yours.</p>
        {Buttons("Unsubscribe", "Keep it")}
        """));

    public static Reply Unsubscribed(DateTimeOffset lastDay) =>
        Html.Page("Your subscription has ended", Html.Of($"<p>You stay a VIP until <b>{Day(lastDay)}</b>. You can close this page.</p>"));

    private static string Day(DateTimeOffset time) => time.ToString("d MMMM yyyy", CultureInfo.InvariantCulture);

    private static Html Buttons(string yes, string no) =>
        Html.Of($"""<form method="post"><button class="quiet" name="answer" value="cancel">{no}</button> <button name="answer" value="confirm">{yes}</button></form>""");

    private static Html Package(Order order)
    {
        var offer = order.Offer;
        var items = offer.ItemsFor(order.Gender).ToList();
        (int Count, string What)[] parts =
        [
            (offer.VipDays, "days of VIP"), (offer.Soft, "coins"), (offer.Hard, "diamonds"),
            (items.Count(item => !item.IsPet), "things to wear"), (items.Count(item => item.IsPet), "pets"),
        ];
        var lines = parts.Where(part => part.Count > 0).Select(part => Html.Of($"<li><b>{part.Count.ToString("N0", CultureInfo.InvariantCulture)}</b> {part.What}</li>"));
        var renewal = offer.Renews ? Html.Of($"<p>It is renewed every {offer.VipDays} days, until you end it under My VIP.</p>") : Html.None;
        return Html.Of($"""<section><h2>{offer.Name}</h2><ul>{Html.Join(lines)}</ul>{renewal}<p class="price">{Offer.Format(offer.Price)}</p></section>""");
    }
}
