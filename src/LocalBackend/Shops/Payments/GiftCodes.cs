using System.Security.Cryptography;
using System.Text;
using LocalBackend.Account;
using LocalBackend.Core;

namespace LocalBackend.Shops;

/// <summary>Codes for gifts, which buyers pass on. The first player who enters a code gets the gift.</summary>
internal static class GiftCodes
{
    /// <summary>Letters and digits in codes, without those that are easily confused.</summary>
    private const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>Calculates the code from the key of the order's page. So the receipt can show it again although neither is stored.</summary>
    public static string Of(string orderKey) => string.Join('-', SHA256.HashData(Encoding.UTF8.GetBytes("gift " + orderKey))
        .Take(12).Select(value => Letters[value % Letters.Length]).Chunk(4).Select(group => new string(group)));

    public static void Issue(Transaction db, Order order, string orderKey) =>
        db.Execute($"insert into gift_codes values ({RandomToken.Hash(Of(orderKey))}, {order.Id}, null)");

    public static Order? Find(Transaction db, string code) =>
        db.Text($"select order_id from gift_codes where hash = {RandomToken.Hash(code)}") is { } orderId ? Order.Find(db, orderId) : null;

    /// <summary>Gives a player the contents of a gift.</summary>
    /// <param name="gender">Whether the player wants clothes for girls or for boys; "Any" chooses those that suit the player's avatar.</param>
    /// <returns>How many things were left out, because the player has them; null if somebody has already had the gift.</returns>
    public static int? Redeem(IChange change, string profileId, Order gift, ItemsGender gender, DateTimeOffset now)
    {
        if (change.Db.Execute($"update gift_codes set redeemed = {now} where order_id = {gift.Id} and redeemed is null") == 0)
            return null;

        var chosen = gift with { Gender = gender == ItemsGender.Any ? Order.GenderOf(change.Db, profileId) : gender };
        return Deliveries.Hand(change, profileId, chosen, "Redeem", "redeem_item", now);
    }
}
