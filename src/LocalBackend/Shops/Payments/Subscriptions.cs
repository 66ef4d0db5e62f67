using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <param name="Order">The order with which it began.</param>
/// <param name="Renews">When it is renewed next.</param>
internal sealed record Subscription(Order Order, DateTimeOffset Renews);

/// <summary>VIP memberships that are renewed automatically until the player ends them.</summary>
internal sealed class Subscriptions(Backend backend)
{
    /// <summary>Number under which clients know a provider that is paid on web pages.</summary>
    public const string Provider = "7";

    private long nextSweep;

    public static Subscription? Find(Transaction db, string profileId) =>
        db.All($"select order_id, renews from subscriptions where profile_id = {profileId}", row => (Id: row.GetString(0), Renews: row.Time(1)))
            .Select(found => new Subscription(Order.Find(db, found.Id)!, found.Renews)).FirstOrDefault();

    /// <summary>Whether a subscription goes on at its next date. That of a child does not once the parents have taken their consent back.</summary>
    public static bool WillRenew(Transaction db, string profileId, DateTimeOffset now) =>
        !LegalState.Of(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)!, now).NeedsParent;

    /// <summary>Starts a subscription. It is renewed for the first time when the player's present VIP days are over.</summary>
    public static void Begin(Transaction db, Order order) =>
        db.Execute($"insert into subscriptions (profile_id, order_id, renews) values ({order.BuyerId}, {order.Id}, {Memberships.Expiry(db, order.BuyerId!)!.Value})");

    /// <summary>Ends a subscription. The player keeps the VIP days that are paid.</summary>
    public static void End(IChange change, string profileId)
    {
        if (change.Db.Execute($"delete from subscriptions where profile_id = {profileId}") > 0)
            change.Notify(profileId, PresenceNews.SubscriptionDeactivated, new JObject { ["ProfileId"] = profileId });
    }

    /// <summary>
    /// Renews subscriptions that are due. It may be called before every request, because it asks the database only every few seconds, and when one is due.
    /// </summary>
    public void RenewDue()
    {
        var now = backend.Clock.Now;
        if (now.UtcTicks < Volatile.Read(ref nextSweep))
            return;

        var next = now.AddSeconds(5);
        try
        {
            // Each by itself, so that none keeps the others from it.
            for (var isDue = true; isDue;)
            {
                Change.Run(backend, change =>
                {
                    if (NextDue(change.Db, now) is { } profileId)
                    {
                        Renew(change, profileId);
                        return;
                    }

                    isDue = false;
                    next = change.Db.First($"select min(renews) from subscriptions where renews between {now} and {next}", row => row.TimeOrNull(0)) ?? next;
                });
            }
        }
        finally
        {
            Volatile.Write(ref nextSweep, next.UtcTicks);
        }
    }

    private static string? NextDue(Transaction db, DateTimeOffset now) => db.Text($"""
        select profile_id from subscriptions join profiles on profiles.id = profile_id join logins on logins.id = login_id
        where renews <= {now} and state = {Login.Active}
        """);

    /// <summary>Renews a subscription, or ends it.</summary>
    private void Renew(IChange change, string profileId)
    {
        if (!WillRenew(change.Db, profileId, backend.Clock.Now))
        {
            End(change, profileId);
            return;
        }

        var (order, renews) = Find(change.Db, profileId)!;
        Deliveries.Hand(change, profileId, order with { Offer = order.Offer with { Items = [] } }, Deliveries.Renewal, "bundle_item", renews);
        change.Db.Execute($"update subscriptions set renews = {renews.AddDays(Math.Max(1, order.Offer.VipDays))} where profile_id = {profileId}");
    }
}
