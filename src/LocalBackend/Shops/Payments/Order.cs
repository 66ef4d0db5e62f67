using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Rewards;
using Microsoft.Data.Sqlite;
using Newtonsoft.Json;

namespace LocalBackend.Shops;

/// <summary>An order for an offer. It keeps the conditions that the buyer has seen, and may not be paid yet.</summary>
/// <param name="BuyerId">The buyer; null for a gift.</param>
internal sealed record Order(string Id, string? BuyerId, bool IsWeb, Offer Offer, ItemsGender Gender, DateTimeOffset Created, bool IsPaid)
{
    /// <summary>Time for which the price on an order's page is valid.</summary>
    private static readonly TimeSpan PageLife = TimeSpan.FromDays(1);

    /// <summary>
    /// Creates an order and cancels the buyer's unpaid ones. Orders in a phone store are kept, because the store may already have been paid.
    /// An order contains only the items that the buyer will get.
    /// </summary>
    public static Order Create(Transaction db, string? buyerId, bool isWeb, Offer offer, int wantedGender, DateTimeOffset now)
    {
        db.Execute($"delete from orders where paid is null and is_web and (profile_id = {buyerId} or created < {now - PageLife})");
        var gender = wantedGender is (int)ItemsGender.Girl or (int)ItemsGender.Boy ? (ItemsGender)wantedGender : GenderOf(db, buyerId);
        if (buyerId is not null)
            offer = offer with { Items = [.. offer.Items.Where(item => Gift.Lacks(db, buyerId, item.Id))] };
        var order = new Order(Ids.New(), buyerId, isWeb, offer, gender, now, IsPaid: false);
        db.Execute($"insert into orders values ({order.Id}, null, {buyerId}, {isWeb}, {JsonConvert.SerializeObject(offer)}, {(int)gender}, {now}, null, 0)");
        return order;
    }

    public static Order? Find(Transaction db, string id) =>
        db.First($"select id, profile_id, is_web, offer, gender, created, paid from orders where id = {id}", Read);

    public static Order? FindByKey(Transaction db, string key, DateTimeOffset now) => db.First(
        $"""
        select id, profile_id, is_web, offer, gender, created, paid from orders
        where key_hash = {RandomToken.Hash(key)} and (paid is not null or not is_web or created >= {now - PageLife})
        """,
        Read);

    public static bool HasPaidWelcome(Transaction db, string buyerId) =>
        db.Number($"select count(*) from orders where profile_id = {buyerId} and paid is not null and offer ->> 'Type' = 'Trial'") > 0;

    public static ItemsGender GenderOf(Transaction db, string? profileId) =>
        db.Text($"select additional_data ->> 'Gender' from attributes where profile_id = {profileId}") == "Boy" ? ItemsGender.Boy : ItemsGender.Girl;

    /// <summary>Creates a key by which the order can be found. Only its hash is stored, and older keys become invalid.</summary>
    public string IssueKey(Transaction db)
    {
        var key = RandomToken.Create();
        db.Execute($"update orders set key_hash = {RandomToken.Hash(key)} where id = {Id}");
        return key;
    }

    public void MarkPaid(Transaction db, DateTimeOffset now) => db.Execute($"update orders set paid = {now} where id = {Id}");

    public void Cancel(Transaction db) => db.Execute($"delete from orders where id = {Id} and paid is null");

    private static Order Read(SqliteDataReader row) => new(
        row.GetString(0), row.TextOrNull(1), row.GetBoolean(2), JsonConvert.DeserializeObject<Offer>(row.GetString(3))!,
        (ItemsGender)row.GetInt32(4), row.Time(5), !row.IsDBNull(6));
}
