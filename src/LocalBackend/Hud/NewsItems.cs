using System.Globalization;
using LocalBackend.Quests;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Hud;

/// <summary>Collects today's news. A festival or season is announced from its first day to its last, with the picture of the same name.</summary>
internal sealed class NewsItems(Backend backend)
{
    private readonly Festivals festivals = new(backend.Content);

    public IEnumerable<JToken> Today => [.. OfFestivals, .. OfSeason, .. backend.Content.Json("seed/news.json", new JArray())];

    private IEnumerable<JObject> OfFestivals =>
        from festival in backend.Settings.HasSeason ? festivals.At(backend.Clock.Now) : []
        where festival.IsOn && festival.Seed["news"] is not null
        let name = (string)festival.Seed["id"]!
        let title = "VYX2_FESTIVAL_" + name.ToUpperInvariant()
        select Announce(name, title, title + "_NEWS", "OPEN_ROOM", festival.Seed["news"]!, festival.Days);

    private IEnumerable<JObject> OfSeason => backend.Seasons.Now is { } season && season.Seed["news"] is { } room
        ? [Announce(season.Name, season.TextKey("TRACK"), season.TextKey("NEWS"), "OPEN_SEASON", room, backend.Clock.Month)]
        : [];

    /// <param name="name">Name of the festival or season, and of its picture.</param>
    /// <param name="title">Text key of the title.</param>
    /// <param name="text">Text key of the message.</param>
    /// <param name="link">What the item's button does.</param>
    /// <param name="room">The room to which the button leads.</param>
    /// <param name="days">The days of the announcement. The first one makes the id differ from that of other years.</param>
    private static JObject Announce(string name, string title, string text, string link, JToken room, Period days) => new()
    {
        ["id"] = string.Create(CultureInfo.InvariantCulture, $"{name}-{days.Start:yyyy-MM}"),
        ["name"] = name,
        ["title"] = title,
        ["text"] = text,
        ["imageUrl"] = name + ".svg",
        ["publishDate"] = days.Start.UtcDateTime,
        ["internalLink"] = link,
        ["externalLink"] = room,
        ["newsType"] = "news",
    };
}
