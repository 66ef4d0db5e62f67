using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Gives players fame, levels and currency for their deeds, always in the transaction of the deed.</summary>
internal sealed class Grants(Backend backend)
{
    /// <summary>Reason for coins that a player gets because he has all things that a reward can bring.</summary>
    public const string HasAllThings = "has_all_things";

    /// <summary>Reason for coins that a player gets because he has the thing that a reward brings.</summary>
    public const string HasThing = "has_thing";

    private const int FirstLevelWithCoins = 2;

    private readonly Levels levels = new(backend.Content);
    private readonly JObject seed = backend.Content.Json("seed/rewards.json", new JObject());

    private long Today => backend.Clock.Today.Number;

    public Amounts AmountsOf(string rewardId) => Amounts.From(seed["rewards"]?[rewardId]);

    public int? TimesADay(string rewardId) => (int?)seed["rewards"]?[rewardId]?["timesADay"];

    /// <summary>Coins for reaching a level. The last amount in the seed is valid for all higher levels.</summary>
    public long CoinsAtLevel(int level) =>
        seed["levelCoins"] is JArray { Count: > 0 } coins ? (long)coins[Math.Min(level - FirstLevelWithCoins, coins.Count - 1)] : 0;

    /// <summary>Pays a reward as the seed describes it. Returns false if the player has already had it as often today as the seed allows.</summary>
    public bool Earn(IChange change, string profileId, string rewardId)
    {
        var isDue = Count(change, profileId, rewardId);
        if (isDue)
            Pay(change, profileId, rewardId, AmountsOf(rewardId));
        return isDue;
    }

    /// <summary>Pays a reward only the first time, or the first time for each occasion, such as the id of a creation.</summary>
    public bool EarnOnce(IChange change, string profileId, string rewardId, string occasion = "") =>
        IsFirst(change, profileId, rewardId, occasion) && Earn(change, profileId, rewardId);

    /// <summary>Records a deed for an occasion. Returns false if it was recorded before.</summary>
    public bool IsFirst(IChange change, string profileId, string rewardId, string occasion) => Count(change, profileId, rewardId, occasion, 1);

    /// <summary>Counts a deed without paying for it. Returns false if the player has already done it as often today as the seed allows.</summary>
    public bool Count(IChange change, string profileId, string rewardId) =>
        TimesADay(rewardId) is not { } times || Count(change, profileId, rewardId, $"day {Today}", times);

    /// <summary>Whether <see cref="Count(IChange, string, string)"/> would return true.</summary>
    public bool MayCount(IChange change, string profileId, string rewardId) => TimesADay(rewardId) is not { } times
        || change.Db.Number($"select coalesce(sum(count), 0) from earnings where profile_id = {profileId} and reward_id = {rewardId} and occasion = {$"day {Today}"}") < times;

    /// <summary>Counts a deed for an occasion. Returns false if the given number of times is reached.</summary>
    public static bool Count(IChange change, string profileId, string rewardId, string occasion, int times) => change.Db.Execute($"""
        insert into earnings values ({profileId}, {rewardId}, {occasion}, 1)
        on conflict do update set count = count + 1 where count < {times}
        """) > 0;

    /// <param name="change">The transaction of the purchase.</param>
    /// <param name="profileId">The buyer.</param>
    /// <param name="costs">The price. It does not matter whether the amounts are positive or negative.</param>
    public void EarnForSpending(IChange change, string profileId, params IEnumerable<(string Currency, long Amount)> costs)
    {
        var fame = costs.Sum(cost => Math.Abs(cost.Amount) * ((long?)seed["fameForSpending"]?[cost.Currency] ?? 0));
        if (fame > 0)
            Pay(change, profileId, "SuccessfulPurchase", new Amounts(fame));
    }

    /// <summary>Pays a player and sends a notice with the reason.</summary>
    /// <param name="change">The transaction of the cause.</param>
    /// <param name="profileId">The player who is paid.</param>
    /// <param name="rewardId">Name of the reward, which tells clients the reason.</param>
    /// <param name="amounts">Fame and currency.</param>
    /// <param name="details">Further members of the notice, such as "itemCollects".</param>
    public void Pay(IChange change, string profileId, string rewardId, Amounts amounts, JObject? details = null)
    {
        Credit(change, profileId, amounts);
        Tell(change, profileId, rewardId, amounts, details);
    }

    /// <summary>Tells a player why a reward has brought coins in place of a thing, if it has.</summary>
    public void TellInstead(IChange change, string profileId, string reason, Gift gift)
    {
        if (gift.CoinsInstead > 0)
            Tell(change, profileId, reason, new Amounts(Coins: gift.CoinsInstead));
    }

    private void Tell(IChange change, string profileId, string rewardId, Amounts amounts, JObject? details = null)
    {
        var notice = new JObject
        {
            ["profileId"] = profileId,
            ["rewardId"] = rewardId,
            ["when"] = backend.Clock.Now.UtcDateTime,
            ["xp"] = amounts.Fame,
            ["currencyRewards"] = amounts.CurrencyRewards(),
        };
        notice.Merge(details);
        change.Notify(profileId, PresenceNews.ActiveRewardEarned, notice);
    }

    /// <summary>Pays a player without naming a reason, if the cause sends a notice of its own.</summary>
    public void Credit(IChange change, string profileId, Amounts amounts)
    {
        var before = levels.LevelOf(change.Db, profileId);
        if (amounts.Fame > 0)
        {
            change.Db.Execute($"insert into experience values ({profileId}, {amounts.Fame}) on conflict do update set points = points + {amounts.Fame}");
            change.Db.Execute($"insert into daily_fame values ({profileId}, {Today}, {amounts.Fame}) on conflict do update set points = points + {amounts.Fame}");
        }

        var experience = levels.ExperienceOf(change.Db, profileId);
        var level = (int)experience["level"]!;
        var forLevels = new Amounts(Coins: Enumerable.Range(before + 1, level - before).Sum(CoinsAtLevel));
        if ((amounts + forLevels).Currencies.ToList() is { Count: > 0 } currencies)
            change.Notify(profileId, PresenceNews.BalanceChanged, Wallets.Change(change.Db, profileId, currencies));
        if (amounts.Pompoms > 0)
            backend.SeasonCurrency.CountFound(change, profileId, (int)amounts.Pompoms);

        // Clients redraw the fame bar after the second message, but take its limits from the first one.
        if (level > before)
            change.Notify(profileId, PresenceNews.ProfileLeveledUp, ExperienceNotice(experience, forLevels));
        if (amounts.Fame > 0)
            change.Notify(profileId, PresenceNews.ProfileEarnedXp, ExperienceNotice(experience, default));
    }

    private JObject ExperienceNotice(JObject experience, Amounts paid) => new()
    {
        ["profileId"] = experience["profileId"],
        ["levelReached"] = experience["level"],
        ["currentLevel"] = experience["level"],
        ["currentXp"] = experience["xp"],
        ["currentLevelXpMin"] = experience["currentLevelXpMin"],
        ["currentLevelXpMax"] = experience["currentLevelXpMax"],
        ["when"] = backend.Clock.Now.UtcDateTime,
        ["currencyRewards"] = paid.CurrencyRewards(),
    };
}
