using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>The currencies of players.</summary>
internal sealed class Wallets(ContentFiles content, BackendSettings settings)
{
    private readonly JObject seed = content.Json("seed/wallet.json", new JObject());

    public void Welcome(Transaction db, string profileId)
    {
        var start = settings.StartingWallet is var (coins, diamonds) ? new Amounts(Coins: coins, Diamonds: diamonds) : Amounts.From(seed["start"]);
        Change(db, profileId, start.Currencies);
    }

    public static JObject Balance(Transaction db, string profileId) => new()
    {
        ["available"] = new JArray(db.All(
            $"select currency, amount from balances where profile_id = {profileId} order by currency desc",
            row => new JObject { ["currency"] = row.GetString(0), ["count"] = row.GetInt64(1) })),
    };

    /// <summary>
    /// Changes several currencies at once and returns the message for the player's client. If one would fall below 0, the request is refused.
    /// </summary>
    public static JObject Change(Transaction db, string profileId, params IEnumerable<(string Currency, long Delta)> changes)
    {
        var news = new JArray();
        foreach (var (currency, delta) in changes.Where(change => change.Delta != 0))
        {
            var total = db.Number($"select amount from balances where profile_id = {profileId} and currency = {currency}") + delta;
            if (total < 0)
                throw new Refusal(402, "notEnoughCurrency");

            db.Execute($"insert or replace into balances values ({profileId}, {currency}, {total})");
            news.Add(new JObject { ["Currency"] = currency, ["Total"] = total, ["Delta"] = delta });
        }

        return new JObject { ["balanceChanges"] = news };
    }

    /// <summary>Price of an amount of one currency in another currency; null if they cannot be exchanged.</summary>
    public long? Cost(string from, string to, long amount) =>
        seed["exchanges"]?.FirstOrDefault(exchange => (string?)exchange["from"] == from && (string?)exchange["to"] == to) is { } exchange
            ? (long)Math.Ceiling(amount / (decimal)exchange["received"]!)
            : null;
}
