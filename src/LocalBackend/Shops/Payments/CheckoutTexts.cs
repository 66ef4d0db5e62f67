/*
 * Builds the replies that PaymentPages sends while a player pays or ends a subscription. Question
 * shows an order with a form, Receipt follows once it is paid, and UnsubscribeQuestion and
 * Unsubscribed do the same for subscriptions; the other pages end the visit without a purchase or
 * a change. Package and Buttons are the building blocks which these pages share. The English
 * sentences serve as keys into the Wording, so a changed sentence is also a changed key.
 */
using LocalBackend.Account;
using LocalBackend.Net;

namespace LocalBackend.Shops;

/// <summary>Texts of the pages on which players pay.</summary>
internal sealed class CheckoutTexts(Wording words)
{
    private const string PlayMoney = "This is play money. Nothing is charged.";

    public Reply Gone => words.Page("This page no longer works", words.Paragraph($"It was used already, is too old, or a newer one has replaced it. Begin again in the game."), 410);

    public Reply Cancelled => words.Page("Nothing was bought", Farewell);

    public Reply NoSubscription => words.Page("You have no subscription", Farewell);

    public Reply StillSubscribed => words.Page("Your subscription goes on", Farewell);

    private Html Farewell => words.Paragraph($"You can close this page and go back to the game.");

    /// <summary>
    /// The reason is mostly a sentence from OfferBook.Objection and is looked up as a whole. The
    /// status is 409 unless the caller gives another, such as 404 for an offer that is not found.
    /// </summary>
    public Reply Refused(string reason, int status = 409) => words.Page("Nothing was bought", Html.Of($"""<p class="problem">{words[reason]}</p>{Farewell}"""), status);

    /// <summary>
    /// Without a buyer the order is a gift, so the page promises a code instead of naming a player.
    /// </summary>
    public Reply Question(Order order, string? buyer) => words.Page(PlayMoney, Html.Join(
    [
        buyer is null ? words.Paragraph($"You get a code to give away. Whoever redeems it gets:") : words.Paragraph($"This is for <b>{buyer}</b>:"),
        Package(order),
        Buttons("Confirm", "Cancel"),
    ]));

    public Reply Receipt(Order order, string? buyer, string? giftCode) => words.Page("Thank you!", giftCode is null
        ? Html.Of($"{Package(order)}{words.Paragraph($"It belongs to <b>{buyer}</b> now.")}{Farewell}<p>{words[PlayMoney]}</p>")
        : Html.Of($"""
            {words.Paragraph($"Give this code to somebody. One player can redeem it, in the game's settings.")}
            <p class="code">{giftCode}</p>
            {Package(order)}<p>{words[PlayMoney]}</p>
            """));

    public Reply UnsubscribeQuestion(Subscription subscription, string? name) => words.Page("End your subscription?", Html.Join(
    [
        words.Paragraph($"<b>{name}</b> has <b>{words[subscription.Order.Offer.Name]}</b>, which would be renewed on {words.Day(subscription.Renews)}."),
        words.Paragraph($"The days that you have stay yours."),
        Buttons("Unsubscribe", "Keep it"),
    ]));

    public Reply Unsubscribed(DateTimeOffset lastDay) =>
        words.Page("Your subscription has ended", Html.Join([words.Paragraph($"You stay a VIP until <b>{words.Day(lastDay)}</b>."), Farewell]));

    /// <summary>
    /// The form has no action, so the browser posts it to the page's own address, key included.
    /// PaymentPages looks only at the value "confirm", so the labels can differ from page to page.
    /// </summary>
    private Html Buttons(string yes, string no) => Html.Of($"""
        {words.WhilePlaying}
        <form method="post"><button class="quiet" name="answer" value="cancel">{words[no]}</button> <button name="answer" value="confirm">{words[yes]}</button></form>
        """);

    private Html Package(Order order)
    {
        var offer = order.Offer;
        // The order's copy of the offer already lacks what the buyer owned at its creation; here
        // the items for the other gender drop out too.
        var items = offer.ItemsFor(order.Gender).ToList();
        var pets = items.Count(item => item.IsPet);
        (int Count, string What)[] parts =
        [
            (offer.VipDays, "days of VIP"), (offer.AllSoft, "coins"), (offer.AllHard, "diamonds"),
            (items.Count - pets, items.Count - pets == 1 ? "thing to wear" : "things to wear"), (pets, pets == 1 ? "pet" : "pets"),
        ];
        // Parts with a count of zero get no line. Three items with one pet among them become "2
        // things to wear" and "1 pet".
        var lines = parts.Where(part => part.Count > 0).Select(part => Html.Of($"<li><b>{words.Number(part.Count)}</b> {words[part.What]}</li>"));
        var renewal = offer.Renews ? words.Paragraph($"It is renewed every {offer.VipDays} days, until you end it under My VIP.") : Html.None;
        return Html.Of($"""
            <section><h2>{words[offer.Name]}</h2><ul>{Html.Join(lines)}</ul>{renewal}<p class="price">{(offer.Cost == 1 ? words["1 " + Offer.Currency] : $"{words.Number(offer.Cost)} {words[Offer.Currency]}")}</p></section>
            """);
    }
}
