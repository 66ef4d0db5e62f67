using LocalBackend.Account;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Rewards for registering and for coming back, which players can collect.</summary>
internal sealed class Bonuses(Backend backend)
{
    /// <summary>Ends the type of the coins for who has all things of a bonus.</summary>
    private const string InsteadOfThings = "_instead";

    private readonly JObject seed = backend.Settings.GivesBonuses ? backend.Content.Json("seed/bonuses.json", new JObject()) : [];

    /// <summary>
    /// Gives the reward for registering, and what has waited in past months of the calendar. Called after each step on the way to a full account, but
    /// only the last step counts.
    /// </summary>
    public void Welcome(IChange change, Login login)
    {
        if (!LegalState.IsRegistered(change.Db, login, backend.Clock.Now))
            return;

        foreach (var profileId in Logins.ProfileIds(change.Db, login.Id))
        {
            Give(change, profileId, "registering", Period.Ever);
            backend.Collects.AddLeftovers(change, profileId, backend.Calendar.TakeUnclaimed(change.Db, profileId, backend.Clock.Now));
        }
    }

    /// <summary>Gives what the player has not had in this day and week. Also called when he may have become a member, since some of it is for members only.</summary>
    public void ComeBack(IChange change, string profileId)
    {
        Give(change, profileId, "daily", backend.Clock.Today);
        Give(change, profileId, "weekly", Period.Week(backend.Clock.Now));
    }

    private void Give(IChange change, string profileId, string occasion, Period period)
    {
        var isMember = Memberships.IsVip(change.Db, profileId, backend.Clock.Now);
        foreach (var (type, bonus) in seed[occasion] as JObject ?? [])
        {
            if (((bool?)bonus!["vip"] == true && !isMember) || !period.Take(change.Db, profileId, type))
                continue;

            var gift = Gift.From(bonus, period.Number, change.Db, profileId);
            if (gift.Items.Length > 0)
                backend.Collects.AddItems(change, profileId, type, gift.Items);
            else
                backend.Collects.Add(change, profileId, new Collect(gift.CoinsInstead > 0 ? type + InsteadOfThings : type, gift.Amounts));
        }
    }
}
