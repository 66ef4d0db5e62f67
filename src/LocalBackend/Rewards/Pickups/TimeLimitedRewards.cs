/*
 * Lists the pickups open to a player and pays out claims on them. Both paths draw on the seed's
 * everyday pickups plus the find of the player's season, and read the clock once, so that state,
 * period and gift agree within a request. A claim passes its checks, is counted for the period,
 * and only then credits currency, advances quests and adds items.
 */
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Pays players for things that they pick up in rooms. Each thing is paid a limited number of times in a period.</summary>
internal sealed class TimeLimitedRewards(Backend backend) : IService
{
    private const string Path = "/v2/profiles/{profileId}/games/{gameId}/rewards";

    private readonly List<Pickup> everyday = backend.Settings.OffersPickups
        ? [.. backend.Content.Json("seed/pickups.json", new JObject()).Properties().Select(seed => new Pickup(seed.Name, seed.Value))]
        : [];

    public string Id => "timelimitedrewards";

    public void Map(Routes routes)
    {
        routes.Get(Path, Access.Self, List);
        routes.Put(Path + "/{id}", Access.Self, Claim);
    }

    /// <summary>
    /// A filter missing from the query matches everything; otherwise case is ignored.
    /// </summary>
    private static bool Fits(string? asked, string value) => asked is null || asked.Equals(value, StringComparison.OrdinalIgnoreCase);

    /// <summary>The things that a player can pick up, including those of the player's season.</summary>
    private IEnumerable<Pickup> PickupsOf(Transaction db, string profileId) =>
        backend.Settings.OffersPickups && backend.SeasonCurrency.SeasonOf(db, profileId) is { } season ? everyday.Append(season.Find) : everyday;

    private Reply List(Call call)
    {
        var now = backend.Clock.Now;
        var asked = PickupsOf(call.Db, call.ProfileId).Where(pickup => Fits(call.Query("state"), pickup.StateAt(now)) && Fits(call.Query("rewardType"), pickup.Type));
        return Reply.Json(new JObject
        {
            ["rewards"] = new JArray(asked.Select(pickup => pickup.ToJson(
                now, pickup.PeriodAt(now).Count(call.Db, call.ProfileId, pickup.Id), pickup.GiftFor(call.Db, call.ProfileId, now)))),
        });
    }

    private Reply Claim(Call call)
    {
        var (player, now) = (call.ProfileId, backend.Clock.Now);
        // Everyday pickups come first, so one of them wins if the season's find has the same id.
        var pickup = PickupsOf(call.Db, player).FirstOrDefault(pickup => pickup.Id == call.Route("id")) ?? throw Refusal.NotFound("rewardNotFound");
        if (call.Json<JObject>()["state"].AsText() != "Claimed")
            throw Refusal.BadRequest("unknownState");
        if (pickup.StateAt(now) != "Active")
            throw new Refusal(409, "rewardNotActive");
        if (pickup.IsForMembers && !Memberships.IsVip(call.Db, player, now))
            throw new Refusal(403, "membershipRequired");
        // Take checks and counts in one step, so it follows the other checks: a claim refused
        // above uses up nothing. With Times 3 and a count of 2, this claim stores 3 and the next
        // is refused.
        if (!pickup.PeriodAt(now).Take(call.Db, player, pickup.Id, pickup.Times))
            throw new Refusal(409, "rewardAlreadyClaimed");

        // The gift depends on what the player lacks right now. It is worked out once and reused
        // below, because asking again after AddItems could choose another item.
        var gift = pickup.GiftFor(call.Db, player, now);
        backend.Grants.Credit(call, player, gift.Amounts);
        backend.Quests.Count(call, player, pickup.Id);
        backend.Collects.AddItems(call, player, pickup.Id + "_time_limited_reward", gift.Items);
        backend.Grants.TellInstead(call, player, Grants.HasAllThings, gift);
        return Reply.Empty();
    }
}
