using System.Globalization;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>Works out on which days the festivals of <c>seed/festivals.json</c> are.</summary>
internal sealed class Festivals(ContentFiles content)
{
    private const string File = "seed/festivals.json";

    /// <summary>Those that are going on, with their days.</summary>
    public IEnumerable<(JToken Seed, Period Days)> At(DateTimeOffset now) =>
        content.Json(File, new JArray()).Select(festival => (festival, LatestDaysOf(festival, now))).Where(festival => festival.Item2.End > now);

    /// <summary>The latest days of one that has begun, whether it is over or not; null where there is none of that name.</summary>
    public Period? Latest(string id, DateTimeOffset now) =>
        content.Json(File, new JArray()).FirstOrDefault(festival => (string?)festival["id"] == id) is { } festival ? LatestDaysOf(festival, now) : null;

    /// <param name="day">Month and day, or how many days after Easter Sunday.</param>
    /// <param name="year">The year in which it is meant.</param>
    public static DateOnly DayOf(JToken day, int year) =>
        day.Type == JTokenType.Integer ? EasterOf(year).AddDays((int)day) : DateOnly.ParseExact($"{year}-{day}", "yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>The Sunday after the first full moon of spring, by the church's own reckoning of the moon.</summary>
    private static DateOnly EasterOf(int year)
    {
        var century = year / 100;
        var moon = (19 * (year % 19) + century - century / 4 - (8 * century + 13) / 25 + 15) % 30;
        moon -= moon / 28 * (1 - 29 / (moon + 1) * ((21 - year % 19) / 11));
        var weekday = (year + year / 4 + moon + 2 - century + century / 4) % 7;
        return new DateOnly(year, 3, 28).AddDays(moon - weekday);
    }

    private static Period LatestDaysOf(JToken festival, DateTimeOffset now)
    {
        var today = DateOnly.FromDateTime(now.UtcDateTime);
        var year = DayOf(festival["from"]!, today.Year) <= today ? today.Year : today.Year - 1;
        return new Period(MidnightOf(DayOf(festival["from"]!, year)), MidnightOf(DayOf(festival["to"]!, year).AddDays(1)));
    }

    private static DateTimeOffset MidnightOf(DateOnly day) => new(day.ToDateTime(TimeOnly.MinValue), TimeSpan.Zero);
}
