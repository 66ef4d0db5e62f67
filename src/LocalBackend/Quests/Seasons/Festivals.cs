using System.Globalization;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Calculates the days of the festivals in <c>seed/festivals.json</c>. They begin at midnight UTC. They end when their last day is over everywhere on
/// earth, so that nobody misses the last evening, unless the next festival begins on the following day.
/// </summary>
internal sealed class Festivals(ContentFiles content)
{
    private const string File = "seed/festivals.json";

    /// <summary>Difference between UTC and the time zone in which a day ends last.</summary>
    private static readonly TimeSpan LastEvening = TimeSpan.FromHours(12);

    private JToken All => content.Json(File, new JArray());

    /// <summary>All festivals with their latest days, and whether each takes place at this time.</summary>
    public IEnumerable<(JToken Seed, Period Days, bool IsOn)> At(DateTimeOffset now)
    {
        var all = All;
        return all.Select(festival => (festival, Days: LatestDaysOf(festival, all, now))).Select(one => (one.festival, one.Days, one.Days.End > now));
    }

    /// <summary>The latest days of a festival that has begun, even if it is over; null if there is no festival of this name.</summary>
    public Period? Latest(string id, DateTimeOffset now)
    {
        var all = All;
        return all.FirstOrDefault(festival => (string?)festival["id"] == id) is { } festival ? LatestDaysOf(festival, all, now) : null;
    }

    /// <summary>Easter Sunday: the first Sunday after the first full moon of spring, by the church's calculation of the moon.</summary>
    private static DateOnly EasterOf(int year)
    {
        var century = year / 100;
        var moon = (19 * (year % 19) + century - century / 4 - (8 * century + 13) / 25 + 15) % 30;
        moon -= moon / 28 * (1 - 29 / (moon + 1) * ((21 - year % 19) / 11));
        var weekday = (year + year / 4 + moon + 2 - century + century / 4) % 7;
        return new DateOnly(year, 3, 28).AddDays(moon - weekday);
    }

    /// <param name="day">A month and day, such as "05-09", or a number of days after Easter Sunday.</param>
    /// <param name="year">The year of the day.</param>
    private static DateOnly DayOf(JToken day, int year) =>
        day.Type == JTokenType.Integer ? EasterOf(year).AddDays((int)day) : DateOnly.ParseExact($"{year}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);

    private static DateTimeOffset MidnightOf(DateOnly day) => new(day.ToDateTime(TimeOnly.MinValue), TimeSpan.Zero);

    private static Period LatestDaysOf(JToken festival, JToken all, DateTimeOffset now)
    {
        var today = DateOnly.FromDateTime(now.UtcDateTime);
        var first = DayOf(festival["from"]!, today.Year);
        if (first > today)
            first = DayOf(festival["from"]!, today.Year - 1);

        var next = DayAfter(festival, first.Year);
        if (next <= first)
            next = DayAfter(festival, first.Year + 1);
        var isFollowed = all.Any(other => DayOf(other["from"]!, next.Year) == next);
        return new Period(MidnightOf(first), MidnightOf(next) + (isFollowed ? TimeSpan.Zero : LastEvening));
    }

    /// <summary>The day after a festival. A festival that ends on 28 February includes the 29th in a leap year.</summary>
    private static DateOnly DayAfter(JToken festival, int year) =>
        DayOf(festival["to"]!, year).AddDays(1) is { Month: 2, Day: 29 } leapDay ? leapDay.AddDays(1) : DayOf(festival["to"]!, year).AddDays(1);
}
