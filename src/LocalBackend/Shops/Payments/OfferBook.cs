/*
 * Reads the offers from the seed on each access and adapts them to the day: Read keeps sale
 * conditions only during the monthly sale and fills campaign offers with the campaign's items.
 * Objection then judges whether a given player may buy one of them. Callers ask it before they
 * create an order and again before they mark it as paid, because the sale, the login or the
 * membership can change in between. Nothing is stored here; an order keeps its own copy of the
 * offer.
 */
using System.Globalization;
using LocalBackend.Account;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Decides which offers there are at present, and who may buy them.</summary>
internal sealed class OfferBook(Backend backend, Catalogue catalogue)
{
    public List<Offer> Packages => Read("seed/offers.json");

    public List<Offer> Gifts => Read("seed/gift-offers.json");

    /// <summary>
    /// Packages come first, so a package wins if a gift has the same id.
    /// </summary>
    public Offer? Find(string? id) => Packages.Concat(Gifts).FirstOrDefault(offer => offer.Id == id);

    /// <summary>Says why a player cannot buy an offer, in words for the player; returns null if the purchase is possible.</summary>
    public string? Objection(Transaction db, Offer offer, string? buyerId)
    {
        // Only the id is compared. An order made during a sale can thus still be paid at its own
        // price afterwards.
        if (Find(offer.Id) is null)
            return "This offer has ended.";
        // A gift has no buyer, so this must come before the checks of the login, which refuse a
        // missing buyer.
        if (offer.IsGift)
            return null;
        if (buyerId is null || Logins.Find(db, Profiles.Get(db, buyerId).LoginId) is not { State: Login.Active } login)
            return "Log in to the game to buy this.";
        if (login.IsGuest)
            return "Register in the game first. Then you keep what you buy, even if you log out.";

        if (offer.Renews && LegalState.Of(db, login, backend.Clock.Now).NeedsParent)
            return "Your parents have to say yes first.";

        var isMember = Memberships.IsVip(db, buyerId, backend.Clock.Now);
        if (offer.Vip && !isMember)
            return "Only VIPs can buy this.";
        if (offer.Renews && Subscriptions.Find(db, buyerId) is not null)
            return "You have a subscription already.";
        // Being a VIP, having paid for a welcome offer before, or being outside the welcome period
        // is each enough to refuse.
        if (offer.IsWelcome && (isMember || Order.HasPaidWelcome(db, buyerId) || !IsWelcomeTime(login.Created)))
            return "The welcome offer is over for you.";
        return null;
    }

    /// <summary>Whether the monthly sale takes place, which is also the time of the month's campaign.</summary>
    private bool IsSaleTime() => backend.Clock.Now.UtcDateTime is var now && now.Day > DateTime.DaysInMonth(now.Year, now.Month) - backend.Settings.DaysOfSale;

    /// <summary>Whether a new player can buy the welcome offer. The client has the same settings and counts the days down.</summary>
    private bool IsWelcomeTime(DateTimeOffset created)
    {
        var settings = backend.Content.Json("seed/framework-configuration.json", new JObject());
        var now = backend.Clock.Now;
        // With an offset of 2 and a duration of 7, a login created on 1 March at 10:00 can buy
        // from 3 March 10:00 to 10 March 10:00, both included. A setting that is missing counts as
        // 0 days.
        var start = created.AddDays(Days("welcome_offer_days_from_creation_start_offset"));
        // The day comes before the month, and a time without an offset is taken as UTC. If the
        // date is missing or malformed, there is just no special period.
        var hasSpecial = DateTimeOffset.TryParseExact(
            (string?)settings["special_offer_start_date"], "dd/MM/yyyy HH:mmK", CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var special);
        // The special period reopens the offer for older players, but it does not shorten the wait
        // until a new player's start.
        return backend.Settings.GivesBonuses && now >= start &&
            (now <= start.AddDays(Days("welcome_offer_duration")) || (hasSpecial && now >= special && now <= special.AddDays(Days("special_offer_duration"))));

        int Days(string key) => (int?)settings[key] ?? 0;
    }

    private List<Offer> Read(string file)
    {
        // With DaysOfSale at 5, a month of 30 days has its sale from the 26th to the 30th, by UTC.
        var isSale = IsSaleTime();
        return [.. backend.Content.Json(file, new JArray()).ToObject<List<Offer>>()!.Select(offer => offer with
        {
            Sale = isSale ? offer.Sale : null,
            Items = offer.Campaign ? CampaignItems(forEverybody: isSale) : [],
        })];
    }

    /// <summary>
    /// During a sale the items are marked as suitable for everybody, so ItemsFor leaves none out;
    /// otherwise the tags of each item decide.
    /// </summary>
    private List<OfferItem> CampaignItems(bool forEverybody)
    {
        var campaign = backend.Content.Json("seed/campaign.json", new JObject());
        return [.. (campaign["items"]?.Values<string>() ?? []).Select(id =>
            OfferItem.Of(catalogue.Item(id!) ?? throw new InvalidDataException($"The campaign names the unknown item {id}."), (string)campaign["name"]!))
            .Select(item => forEverybody ? item with { Gender = ItemsGender.Any } : item)];
    }
}
