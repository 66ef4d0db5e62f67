/*
 * Lets a player's wallet be filled and charged directly while the backend runs for development.
 * Each route passes through Allowed before its handler reads the body. A deposit takes effect at
 * once. A charge needs two calls: Reserve checks the balance and stores the charges with an end
 * time, and Complete takes them, provided that the reservation has not ended.
 */
using System.Globalization;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Lets developers change their own currency and gain fame. A backend that was not started for development refuses this.</summary>
internal sealed class WalletCheats(Backend backend)
{
    private const string Fame = "fame";
    private const string Wallet = "/v1/profiles/{profileId}/games/{gameId}";

    private long Now => backend.Clock.Now.ToUnixTimeSeconds();

    public void Map(Routes routes)
    {
        routes.Post(Wallet + "/deposits", Access.Self, call => Deposit(Allowed(call)));
        routes.Post(Wallet + "/reservations", Access.Self, call => Reserve(Allowed(call)));
        routes.Put(Wallet + "/reservations/{reservationId}", Access.Self, call => Complete(Allowed(call)));
    }

    /// <summary>
    /// A missing or empty list is refused, and one bad entry refuses the whole list. A count of 0
    /// is accepted, and Wallets.Change then skips it.
    /// </summary>
    private static List<(string Currency, long Count)> Amounts(JToken? list) => list is JArray { Count: > 0 } amounts
        ? [.. amounts.Select(amount => amount is JObject entry
            && entry["currency"] is JValue { Value: string and ("soft" or "hard" or SeasonCurrency.Name or Fame) and var currency }
            && entry["count"] is JValue { Value: long and >= 0 and <= int.MaxValue and var count }
                ? (currency, count)
                : throw Refusal.BadRequest("invalidAmount"))]
        : throw Refusal.BadRequest("invalidAmount");

    /// <summary>
    /// Wallets.Change runs first and throws if a balance would fall below 0, so the client is told
    /// only of changes that were made.
    /// </summary>
    private static void Change(Call call, IEnumerable<(string Currency, long Delta)> changes) =>
        call.Notify(call.ProfileId, PresenceNews.BalanceChanged, Wallets.Change(call.Db, call.ProfileId, changes));

    private Call Allowed(Call call) => backend.Settings.IsForDevelopment ? call : throw new Refusal(403, "notForDevelopment");

    private Reply Deposit(Call call)
    {
        // Splits the list in two: fame, under true, is credited through the grants, and the rest
        // changes balances. A lookup gives an empty sequence for a missing key, so either part may
        // be absent.
        var amounts = Amounts(call.Json<JObject>()["amounts"]).ToLookup(amount => amount.Currency == Fame);
        if (amounts[true].Any())
            backend.Grants.Credit(call, call.ProfileId, new Amounts(Fame: amounts[true].Sum(amount => amount.Count)));
        if (amounts[false].Any())
            Change(call, amounts[false]);
        return Reply.Empty();
    }

    /// <summary>Checks whether the player can pay. Nothing is taken yet, so the purchase itself may still fail.</summary>
    private Reply Reserve(Call call)
    {
        var wish = call.Json<JObject>();
        if (!TimeSpan.TryParse(wish["duration"].AsText(), CultureInfo.InvariantCulture, out var duration))
            throw Refusal.BadRequest("invalidDuration");
        if (Amounts(wish["charges"]).Exists(charge =>
                call.Db.Number($"select amount from balances where profile_id = {call.ProfileId} and currency = {charge.Currency}") < charge.Count))
            throw new Refusal(402, "notEnoughCurrency");

        // The charges are stored as the JSON that was sent, after Amounts has accepted it, because
        // Complete parses them with Amounts again.
        var (id, charges) = (Guid.NewGuid().ToString("N"), wish["charges"]!.ToString(Formatting.None));
        // The end is in Unix seconds: a duration of "00:05:00" at second 1000 ends at 1300.
        call.Db.Execute($"insert into reservations values ({id}, {call.ProfileId}, {charges}, {Now + (long)duration.TotalSeconds}, 0)");
        return Reply.Json(new JObject { ["id"] = id });
    }

    private Reply Complete(Call call)
    {
        var id = call.Route("reservationId");
        if (call.Json<JObject>()["state"].AsText() != "Completed")
            throw Refusal.BadRequest("invalidState");
        // The pattern needs exactly one row, so an unknown id, another player's reservation and an
        // ended one get the same answer.
        if (call.Db.All(
                $"select charges, is_completed from reservations where id = {id} and profile_id = {call.ProfileId} and ends >= {Now}",
                row => (Charges: row.GetString(0), IsCompleted: row.GetBoolean(1))) is not [var reservation])
            throw Refusal.NotFound("reservationNotFound");

        // A client may repeat the call until the reservation ends: the charges are taken only the
        // first time, and the answer is the same.
        if (!reservation.IsCompleted)
            Change(call, Amounts(JArray.Parse(reservation.Charges)).Select(charge => (charge.Currency, -charge.Count)));
        call.Db.Execute($"update reservations set is_completed = 1 where id = {id}");
        return Reply.Empty();
    }
}
