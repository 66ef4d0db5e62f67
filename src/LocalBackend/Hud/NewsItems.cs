using System.Globalization;
using LocalBackend.Startup;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Hud;

/// <summary>What there is to tell today. A festival is news from its first day to its last, with texts and picture of its name.</summary>
internal sealed class NewsItems(Backend backend)
{
    private readonly Festivals festivals = new(backend.Content);

    public IEnumerable<JToken> Today => [.. OfFestivals, .. backend.Content.Json("seed/news.json", new JArray())];

    private IEnumerable<JObject> OfFestivals => backend.Settings.HasSeason
        ? festivals.At(backend.Clock.Now).Where(festival => festival.Festival["news"] is not null)
            .Select(festival => Announce((string)festival.Festival["id"]!, (string)festival.Festival["news"]!, festival.Days.Start))
        : [];

    /// <param name="name">Names the texts and the picture.</param>
    /// <param name="room">Where its button leads.</param>
    /// <param name="begin">Its first day, which tells it from the one of another year.</param>
    private static JObject Announce(string name, string room, DateTimeOffset begin) => new()
    {
        ["id"] = string.Create(CultureInfo.InvariantCulture, $"{name}-{begin:yyyy-MM}"),
        ["name"] = name,
        ["title"] = $"NEWS_{KeyOf(name)}_TITLE",
        ["text"] = $"NEWS_{KeyOf(name)}_TEXT",
        ["imageUrl"] = name + ".svg",
        ["publishDate"] = begin.UtcDateTime,
        ["internalLink"] = "OPEN_ROOM",
        ["externalLink"] = room,
        ["newsType"] = "news",
    };

    private static string KeyOf(string name) => name.ToUpperInvariant().Replace('-', '_');
}
