using LocalBackend.Core;
using LocalBackend.Quests;
using LocalBackend.Shops;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>
/// Manages the season's currency, which players find in rooms. A season is a month of the backend's clock. After its end, everybody starts from 0
/// again, and what was not spent becomes coins.
/// </summary>
internal sealed class SeasonCurrency(Backend backend)
{
    public const string Name = "pompoms";

    /// <summary>Everything that a player has found in this season. Clients read it like a balance, but nobody can pay with it.</summary>
    public const string Found = "pompoms_found";

    private const string Begun = "season begun";

    private const int FoundByResidentsADay = 2;

    /// <summary>Amount of the season's currency that becomes one coin after the season.</summary>
    private const int ForACoin = 2;

    public DateTimeOffset SeasonEnd => Month.End;

    private Period Month => backend.Clock.Month;

    public static Amounts AfterSeason(Amounts amounts) => amounts with { Coins = amounts.Coins + amounts.Pompoms / ForACoin, Pompoms = 0 };

    /// <summary>
    /// Starts the new season for a player, who then finds the rest of the old one under "Your rewards". Called when a player signs
    /// in or enters a room. Until then, somebody who plays at the end of a season can still claim its rewards and spend its currency.
    /// </summary>
    public void Begin(IChange change, string profileId)
    {
        var left = LeftOf(change.Db, profileId);
        if (TakeLeftovers(change.Db, profileId, backend.Clock.Now) is not { } leftovers)
            return;

        backend.Collects.AddLeftovers(change, profileId, leftovers);
        if (left > 0)
            change.Notify(profileId, PresenceNews.BalanceChanged, Wallets.Change(change.Db, profileId, (Name, -left)));
        TellFound(change, profileId, Month.Count(change.Db, profileId, Found), 0);
    }

    /// <summary>
    /// The worth of the currency that the player has not spent, and the season's rewards that he has earned but not claimed.
    /// Returns null if the season of that time has already begun for the player. As in <see cref="Arrivals"/>, each must be stored before the next is read.
    /// </summary>
    public IEnumerable<Leftover>? TakeLeftovers(Transaction db, string profileId, DateTimeOffset now) =>
        backend.Settings.HasSeason && Period.Month(now).Take(db, profileId, Begun)
            ? backend.Quests.TakeUnclaimedOfSeasons(db, profileId, now).Append(new Leftover("season_over", AfterSeason(new Amounts(Pompoms: LeftOf(db, profileId))), []))
            : null;

    /// <summary>
    /// The season in which a player is. A player who was there when a season ended stays in it until the next one has begun for that player.
    /// </summary>
    public Season? SeasonOf(Transaction db, string profileId) => backend.Seasons.At(MonthOf(db, profileId).Start);

    /// <summary>
    /// Whether a player is in this season. If it is the present one, it begins for the player
    /// now, so that old currency cannot pay for its things.
    /// </summary>
    public bool IsTimeOf(IChange change, string profileId, Season season)
    {
        if (season != backend.Seasons.Now)
            return season == SeasonOf(change.Db, profileId);

        Begin(change, profileId);
        return true;
    }

    /// <summary>
    /// Counts found currency for the season's goals and for the ranking. If the player is still in the last season, it counts for both seasons.
    /// </summary>
    public void CountFound(IChange change, string profileId, int amount)
    {
        var monthOfPlayer = MonthOf(change.Db, profileId);
        foreach (var month in new HashSet<Period> { Month, monthOfPlayer })
            month.SetCount(change.Db, profileId, Found, month.Count(change.Db, profileId, Found) + amount);
        TellFound(change, profileId, monthOfPlayer.Count(change.Db, profileId, Found), amount);
        backend.Quests.Count(change, profileId, Name, steps: amount);
    }

    /// <summary>A player's currencies. During a season, its currency is included even before the player has found any.</summary>
    public JObject Balance(Transaction db, string profileId)
    {
        var balance = Wallets.Balance(db, profileId);
        if (!backend.Settings.HasSeason)
            return balance;

        var available = (JArray)balance["available"]!;
        if (available.All(entry => (string?)entry["currency"] != Name))
            available.Add(new JObject { ["currency"] = Name, ["count"] = 0 });
        available.Add(new JObject { ["currency"] = Found, ["count"] = MonthOf(db, profileId).Count(db, profileId, Found) });
        return balance;
    }

    /// <summary>
    /// Ranks the players of a country by the currency that they have found in the season in which the reader is. Residents are included; they find
    /// some every day.
    /// </summary>
    public FormattableString Ranking(Transaction db, string readerId, string culture)
    {
        var month = MonthOf(db, readerId);
        var lastDay = month == Month ? backend.Clock.Now : month.LastSecond;
        var days = (int)(lastDay - month.Start).TotalDays + 1;
        db.Execute($"""
            insert or replace into period_rewards
            select profile_id, {Found}, {month.Start}, {days} * ({FoundByResidentsADay} + level % 5) + level / 5 from residents
            """);
        return $"""
            select id, count from period_rewards join profiles on id = profile_id
            where culture = {culture} and reward_id = {Found} and period = {month.Start} and count > 0
                and not exists (select 1 from closed_profiles where closed_profiles.id = profiles.id)
            order by count desc, created, id
            """;
    }

    /// <summary>The month of the season in which a player is.</summary>
    private Period MonthOf(Transaction db, string profileId)
    {
        var last = Period.Month(Month.Start.AddSeconds(-1));
        return Month.Count(db, profileId, Begun) == 0 && last.Count(db, profileId, Begun) > 0 ? last : Month;
    }

    private static long LeftOf(Transaction db, string profileId) => db.Number($"select amount from balances where profile_id = {profileId} and currency = {Name}");

    private static void TellFound(IChange change, string profileId, long total, int delta) => change.Notify(profileId, PresenceNews.BalanceChanged, new JObject
    {
        ["balanceChanges"] = new JArray(new JObject { ["Currency"] = Found, ["Total"] = total, ["Delta"] = delta }),
    });
}
