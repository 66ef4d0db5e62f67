using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Tells clients which character stands where in which phase of a quest, and what he says. In the seed a talk is the list of its
/// pages: what a page does not say follows from its place and from the names of the texts.
/// </summary>
internal static class SeasonStory
{
    private const int End = -1;

    public static JObject Read(Backend backend)
    {
        var seed = backend.Settings.HasSeason ? backend.Content.Json("seed/seasonal-events.json", new JObject()) : [];
        return new JObject
        {
            ["base"] = seed["scenes"] ?? new JArray(),
            ["conversationsPages"] = new JArray((seed["talks"] as JObject ?? []).Properties().SelectMany(talk => Pages(talk.Name, (JArray)talk.Value))),
        };
    }

    private static IEnumerable<JObject> Pages(string talk, JArray pages) => pages.Cast<JObject>().Select((page, index) =>
    {
        var text = $"VYX2_{talk.ToUpperInvariant()}_{index + 1}";
        var (speaker, next) = ((string)page["speaker"]!, index + 1 < pages.Count ? index + 1 : End);
        var type = (string?)page["type"] ?? "Normal";
        var whole = new JObject
        {
            ["id"] = talk, ["pageId"] = index, ["type"] = type, ["viewTemplateName"] = "conversation_page_" + type.ToLowerInvariant(),
            ["layout"] = "LeftAvatar", ["avatar"] = speaker, ["title"] = $"VYX2_{speaker.Split('_')[1].ToUpperInvariant()}_NAME",
            ["text"] = text, ["nextPageId"] = next, ["acceptedPage"] = next, ["declinedPage"] = End,
            ["acceptLocale"] = type == "Normal" ? text + "_YES" : "", ["declineLocale"] = (bool?)page["no"] == true ? text + "_NO" : "",
        };
        whole.Merge(page);
        return whole;
    });
}
