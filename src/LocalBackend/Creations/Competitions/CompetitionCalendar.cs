using System.Globalization;
using LocalBackend.Account;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>Calculates the competitions for a given time. The themes of the seed are repeated for ever.</summary>
internal sealed class CompetitionCalendar
{
    private const int RoundsToLookBack = 2;

    /// <summary>The day on which the first round began.</summary>
    private static readonly DateTimeOffset Beginning = new(2026, 1, 5, 12, 0, 0, TimeSpan.Zero);

    private readonly TimeSpan round;
    private readonly TimeSpan open;
    private readonly TimeSpan judging;
    private readonly JObject[] themes;
    private readonly Dictionary<string, (string Maker, JToken Title)> works;

    public CompetitionCalendar(ContentFiles content)
    {
        var seed = content.Json("seed/competitions.json", new JObject());
        round = TimeSpan.FromDays((int?)seed["roundDays"] ?? 1);
        open = TimeSpan.FromDays((int?)seed["openDays"] ?? 1);
        judging = TimeSpan.FromDays((int?)content.Json("seed/remote-configuration.json", new JObject())["competition_judging_days"] ?? 1);
        themes = [.. (seed["themes"] ?? new JArray()).Cast<JObject>()];
        works = ResidentWorks.ToEnter(content).ToDictionary(work => (string)work["id"]!, work => ((string)work["maker"]!, work["title"]!));
    }

    /// <summary>
    /// Whether the theme of a competition was removed from the seed. If there are no themes at
    /// all, the file was probably missing, so the answer is no.
    /// </summary>
    public bool HasLost(string id) => themes.Length > 0 && Find(id) is null;

    /// <summary>The latest competitions, the newest first, and the next one that has not begun.</summary>
    public List<Competition> At(DateTimeOffset now)
    {
        var current = (int)Math.Floor((now - Beginning) / round);
        var all = Enumerable.Range(current - RoundsToLookBack, RoundsToLookBack + 2).SelectMany(number => themes.Select(theme => On(theme, number)))
            .OrderByDescending(competition => competition.Start).ToList();
        return all[Math.Max(all.FindLastIndex(competition => competition.Start > now), 0)..];
    }

    /// <summary>Finds a competition by its id, even if it ended long ago.</summary>
    public Competition? Find(string id) =>
        id.LastIndexOf('-') is > 0 and var end && int.TryParse(id.AsSpan(end + 1), NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number < 10_000
            && Array.Find(themes, theme => (string)theme["id"]! == id[..end]) is { } found ? On(found, number) : null;

    private Competition On(JObject theme, int number)
    {
        var (id, start) = ((string)theme["id"]!, Beginning + number * round + TimeSpan.FromDays((int)theme["day"]!));
        return new Competition(
            $"{id}-{number}", id, (string)theme["type"]!, [.. (theme["works"] ?? new JArray()).Select(work => works[(string)work!])], start, start + open, start + open + judging);
    }
}
