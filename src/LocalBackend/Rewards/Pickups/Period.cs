using System.Globalization;
using LocalBackend.Core;
using LocalBackend.Net;

namespace LocalBackend.Rewards;

/// <summary>A time in which a reward can be had only a limited number of times. Days begin at midnight UTC, and weeks on Mondays.</summary>
/// <param name="Start">The first moment.</param>
/// <param name="End">The first moment after the period.</param>
internal readonly record struct Period(DateTimeOffset Start, DateTimeOffset End)
{
    public static Period Ever { get; } = new(DateTimeOffset.UnixEpoch, DateTimeOffset.MaxValue);

    public DateTimeOffset LastSecond => End.AddSeconds(-1);

    /// <summary>Number of the period. Periods of the same length have consecutive numbers.</summary>
    public int Number => (int)((Start - DateTimeOffset.UnixEpoch) / (End - Start));

    public static Period Day(DateTimeOffset now) => Days(Midnight(now), 1);

    public static Period Week(DateTimeOffset now) => Days(Midnight(now).AddDays(-(((int)now.UtcDateTime.DayOfWeek + 6) % 7)), 7);

    public static Period Month(DateTimeOffset now) =>
        Days(Midnight(now).AddDays(1 - now.UtcDateTime.Day), DateTime.DaysInMonth(now.UtcDateTime.Year, now.UtcDateTime.Month));

    /// <summary>
    /// Refuses a request that was meant for another day or month. The player sees old prices or rewards, which are no longer valid.
    /// </summary>
    public void CheckIsMeant(Call call)
    {
        if (DateTimeOffset.TryParse(call.Header("Town-Day"), CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var day) && (day < Start || day >= End))
            throw new Refusal(410, "dayOver");
    }

    /// <summary>Number of times that the player has had the reward in this period.</summary>
    public long Count(Transaction db, string profileId, string rewardId) =>
        db.Number($"select count from period_rewards where profile_id = {profileId} and reward_id = {rewardId} and period = {Start}");

    /// <summary>Counts the reward. Returns false if the player has already had it as often as allowed.</summary>
    public bool Take(Transaction db, string profileId, string rewardId, long times = 1)
    {
        var count = Count(db, profileId, rewardId);
        if (count < times)
            SetCount(db, profileId, rewardId, count + 1);
        return count < times;
    }

    public void SetCount(Transaction db, string profileId, string rewardId, long count) =>
        db.Execute($"insert or replace into period_rewards values ({profileId}, {rewardId}, {Start}, {count})");

    private static DateTimeOffset Midnight(DateTimeOffset now) => new(now.UtcDateTime.Date, TimeSpan.Zero);

    private static Period Days(DateTimeOffset start, int days) => new(start, start.AddDays(days));
}
