using System.Globalization;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Works out when the festivals of <c>seed/festivals.json</c> are. They begin at midnight UTC. So that nobody misses the last evening, they end
/// when their last day has ended everywhere, unless another begins right after that day.
/// </summary>
internal sealed class Festivals(ContentFiles content)
{
    private const string File = "seed/festivals.json";

    /// <summary>What the last place on earth is behind UTC.</summary>
    private static readonly TimeSpan LastEvening = TimeSpan.FromHours(12);

    private JToken All => content.Json(File, new JArray());

    /// <summary>All of them, with whether they are going on and their latest days.</summary>
    public IEnumerable<(JToken Seed, Period Days, bool IsOn)> At(DateTimeOffset now) =>
        from festival in All
        let days = LatestDaysOf(festival, now)
        select (festival, days, days.End > now);

    /// <summary>The latest days of one that has begun, whether it is over or not; null where there is none of that name.</summary>
    public Period? Latest(string id, DateTimeOffset now) =>
        All.FirstOrDefault(festival => (string?)festival["id"] == id) is { } festival ? LatestDaysOf(festival, now) : null;

    /// <summary>The Sunday after the first full moon of spring, by the church's own reckoning of the moon.</summary>
    private static DateOnly EasterOf(int year)
    {
        var century = year / 100;
        var moon = (19 * (year % 19) + century - century / 4 - (8 * century + 13) / 25 + 15) % 30;
        moon -= moon / 28 * (1 - 29 / (moon + 1) * ((21 - year % 19) / 11));
        var weekday = (year + year / 4 + moon + 2 - century + century / 4) % 7;
        return new DateOnly(year, 3, 28).AddDays(moon - weekday);
    }

    /// <param name="day">Month and day, or how many days after Easter Sunday.</param>
    /// <param name="year">The year in which it is meant.</param>
    private static DateOnly DayOf(JToken day, int year) =>
        day.Type == JTokenType.Integer ? EasterOf(year).AddDays((int)day) : DateOnly.ParseExact($"{year}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);

    private static DateTimeOffset MidnightOf(DateOnly day) => new(day.ToDateTime(TimeOnly.MinValue), TimeSpan.Zero);

    private Period LatestDaysOf(JToken festival, DateTimeOffset now)
    {
        var today = DateOnly.FromDateTime(now.UtcDateTime);
        var first = DayOf(festival["from"]!, today.Year);
        if (first > today)
            first = DayOf(festival["from"]!, today.Year - 1);

        var next = DayAfter(festival, first.Year);
        if (next <= first)
            next = DayAfter(festival, first.Year + 1);
        var isFollowed = All.Any(other => DayOf(other["from"]!, next.Year) == next);
        return new Period(MidnightOf(first), MidnightOf(next) + (isFollowed ? TimeSpan.Zero : LastEvening));
    }

    /// <summary>What lasts until 28 February takes a leap day with it.</summary>
    private static DateOnly DayAfter(JToken festival, int year) =>
        DayOf(festival["to"]!, year).AddDays(1) is { Month: 2, Day: 29 } leapDay ? leapDay.AddDays(1) : DayOf(festival["to"]!, year).AddDays(1);
}
