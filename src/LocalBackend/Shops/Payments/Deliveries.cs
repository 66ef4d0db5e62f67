using LocalBackend.Core;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Gives a player what was paid for, in the same transaction that records the payment.</summary>
internal static class Deliveries
{
    /// <summary>The kind of a delivery for which the player is not waiting.</summary>
    public const string Renewal = "Renewal";

    /// <summary>Delivers everything that a player has bought for own use.</summary>
    public static void Deliver(Backend backend, IChange change, Order order)
    {
        var buyerId = order.BuyerId!;
        change.Notify(buyerId, PresenceNews.FundingSettled, new JObject
        {
            ["ProfileId"] = buyerId,
            ["OrderId"] = order.Id,
            ["TransactionId"] = order.Id,
            ["TransactionKind"] = "Purchase",
            ["GameProductId"] = order.Offer.Id,
        });
        Hand(change, buyerId, order, "Purchase", "bundle_item", backend.Clock.Now);
        backend.Bonuses.ComeBack(change, buyerId);
        if (order.Offer.Renews)
            Subscriptions.Begin(change.Db, order);
    }

    /// <summary>Tells a player what he has got while he was away. Several renewals are told as if they were one.</summary>
    public static void TellMissed(Backend backend, string profileId)
    {
        var missed = backend.Database.Run(db =>
            db.All($"select id, untold from orders where profile_id = {profileId} and untold > 0 order by paid", row => (Id: row.GetString(0), Times: row.GetInt32(1)))
                .ConvertAll(found => News(Order.Find(db, found.Id)!, Renewal, [], found.Times)));
        foreach (var news in missed)
            backend.Notifications.Send(profileId, PresenceNews.TransactionComplete, news);
    }

    /// <param name="kind">"Purchase", "Renewal" or "Redeem".</param>
    /// <param name="collectType">Type under which the player can collect the items.</param>
    /// <param name="from">Start of the VIP days. If the player is already a VIP, they are added to the end.</param>
    /// <returns>How many things were left out, because the player has them.</returns>
    public static int Hand(IChange change, string profileId, Order order, string kind, string collectType, DateTimeOffset from)
    {
        var offer = order.Offer;
        var suitable = offer.ItemsFor(order.Gender).ToList();
        var items = suitable.FindAll(item => Gift.Lacks(change.Db, profileId, item.Id));
        if (offer.VipDays > 0)
            Memberships.Grant(change, profileId, TimeSpan.FromDays(offer.VipDays), from);
        Collects.StoreItems(change.Db, profileId, collectType, items.Select(item => item.Id), order.Id);
        change.Notify(profileId, PresenceNews.BalanceChanged, Wallets.Change(change.Db, profileId, ("soft", offer.AllSoft), ("hard", offer.AllHard)));
        change.Db.Execute($"update orders set untold = untold + 1 where id = {order.Id}");
        change.Notify(profileId, PresenceNews.TransactionComplete, News(order, kind, items));
        return suitable.Count - items.Count;
    }

    /// <param name="times">How often the player has got it.</param>
    public static JObject News(Order order, string kind, IReadOnlyList<OfferItem> items, int times = 1) => new()
    {
        ["TransactionId"] = order.Id,
        ["TransactionKind"] = kind,
        ["ProductId"] = order.Offer.ProductId,
        ["ProductContentType"] = order.Offer.Type,
        ["ProductContentName"] = order.Offer.Name,
        ["ItemsGender"] = (int)order.Gender,
        ["BundledItems"] = new JArray(Enumerable.Repeat(order.Offer.Bundle(items), times).SelectMany(parts => parts)),
    };
}
