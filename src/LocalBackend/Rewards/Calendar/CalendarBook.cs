using LocalBackend.Account;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Counts the days of a month on which a player has come, and finds the rewards for them.</summary>
internal sealed class CalendarBook(Backend backend)
{
    private const string Days = "calendar days";
    private const string Today = "calendar today";

    /// <summary>Number of days of a past month whose rewards have been left for the player.</summary>
    private const string DaysClosed = "calendar days closed";

    public JObject Seed { get; } = backend.Content.Json("seed/login-calendar.json", new JObject());

    /// <summary>Counts the present day, but only once.</summary>
    public static void CountDay(Transaction db, string profileId, DateTimeOffset now)
    {
        if (Period.Day(now).Take(db, profileId, Today))
            Period.Month(now).Take(db, profileId, Days, long.MaxValue);
    }

    /// <summary>Number of days on which a player came before the day of this time.</summary>
    public static long DaysBefore(Transaction db, string profileId, DateTimeOffset time) =>
        db.Number($"select count(*) from period_rewards where profile_id = {profileId} and reward_id = {Today} and period < {Period.Day(time).Start}");

    /// <summary>Number of players who have come since the beginning of that day.</summary>
    public static long PlayersSince(Transaction db, DateTimeOffset time) =>
        db.Number($"""
            select count(*) from profiles where exists (
                select 1 from period_rewards where profile_id = profiles.id and reward_id = {Today} and period >= {Period.Day(time).Start})
            """);

    public static long DaysIn(Period month, Transaction db, string profileId) => month.Count(db, profileId, Days);

    public static void SetDays(Period month, Transaction db, string profileId, long days) => month.SetCount(db, profileId, Days, days);

    public string RewardIdOf(CalendarGoal goal) => RewardIdOf(goal.Day);

    public IEnumerable<CalendarGoal> Goals(Transaction db, string profileId, Period month) => (Seed["goals"] ?? new JArray()).Select(seed =>
    {
        var day = (int)seed["day"]!;
        return new CalendarGoal(day, Gift.From(seed, month.Start.Month - 1, db, profileId, GivenItems.Find(db, profileId, RewardIdOf(day), month)));
    });

    public bool IsClaimed(Transaction db, string profileId, Period month, CalendarGoal goal) => month.Count(db, profileId, RewardIdOf(goal)) > 0;

    /// <summary>Returns false if the player has already claimed the goal.</summary>
    public bool TakeGoal(Transaction db, string profileId, Period month, CalendarGoal goal)
    {
        var isFirst = month.Take(db, profileId, RewardIdOf(goal));
        if (isFirst)
            GivenItems.Remember(db, profileId, RewardIdOf(goal), month, goal.Gift.Items);
        return isFirst;
    }

    /// <summary>Whether a player may claim rewards from the calendar. Guests may not.</summary>
    public bool MayClaim(Transaction db, string profileId) =>
        LegalState.IsRegistered(db, Logins.Find(db, Profiles.Get(db, profileId).LoginId)!, backend.Clock.Now);

    /// <summary>
    /// Closes past months and returns the rewards that the player had reached but not claimed.
    /// Months of a guest stay open until the guest registers.
    /// </summary>
    public IEnumerable<Leftover> TakeUnclaimed(Transaction db, string profileId, DateTimeOffset now)
    {
        if (!MayClaim(db, profileId))
            yield break;

        foreach (var (month, days) in OpenMonths(db, profileId, now))
        {
            month.SetCount(db, profileId, DaysClosed, days);
            foreach (var goal in Unclaimed(db, profileId, month, days))
            {
                TakeGoal(db, profileId, month, goal);
                yield return new Leftover("unclaimed_calendar", goal.Gift.Amounts, goal.Gift.Items);
            }
        }
    }

    /// <summary>Describes what waits in past months for a player who may not claim yet; null if nothing does.</summary>
    public JObject? DescribeKept(Transaction db, string profileId, DateTimeOffset now)
    {
        var kept = OpenMonths(db, profileId, now).SelectMany(open => Unclaimed(db, profileId, open.Month, open.Days).Select(goal => (open.Month, goal.Gift))).ToList();
        return kept.Count == 0 ? null : new JObject
        {
            ["firstMonth"] = kept.Min(each => each.Month.Start).UtcDateTime,
            ["lastMonth"] = kept.Max(each => each.Month.Start).UtcDateTime,
            ["coins"] = kept.Sum(each => each.Gift.Amounts.Coins),
            ["hasItems"] = kept.Exists(each => each.Gift.Items.Length > 0),
        };
    }

    /// <summary>The past months that are not closed yet, with the days on which the player came.</summary>
    private static List<(Period Month, long Days)> OpenMonths(Transaction db, string profileId, DateTimeOffset now) => db.All(
        $"""
        select period, count from period_rewards as days where profile_id = {profileId} and reward_id = {Days} and period < {Period.Month(now).Start}
            and not exists (select 1 from period_rewards where profile_id = {profileId} and reward_id = {DaysClosed} and period = days.period and count = days.count)
        """,
        row => (Period.Month(row.Time(0)), row.GetInt64(1)));

    private IEnumerable<CalendarGoal> Unclaimed(Transaction db, string profileId, Period month, long days) =>
        Goals(db, profileId, month).Where(goal => goal.Day <= days && !IsClaimed(db, profileId, month, goal));

    private string RewardIdOf(int day) => $"{Seed["id"]}_{CalendarGoal.IdOf(day)}";
}
