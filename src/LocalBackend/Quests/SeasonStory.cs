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
            ["base"] = new JArray((seed["places"] ?? new JArray()).Cast<JObject>().SelectMany(Records)),
            ["conversationsPages"] = new JArray((seed["talks"] as JObject ?? []).Properties().SelectMany(talk => Pages(talk.Name, (JArray)talk.Value))),
        };
    }

    /// <summary>What all records of a place have in common stands there once.</summary>
    private static IEnumerable<JObject> Records(JObject place) => place["records"]!.Cast<JObject>().Select(record =>
    {
        var whole = new JObject(place.Properties().Where(entry => entry.Name != "records"));
        whole.Merge(record);
        return whole;
    });

    private static IEnumerable<JObject> Pages(string talk, JArray pages) => pages.Cast<JObject>().Select((page, index) =>
    {
        var text = $"VYX2_{talk.ToUpperInvariant()}_{index + 1}";
        var (speaker, next) = ((string)page["speaker"]!, index + 1 < pages.Count ? index + 1 : End);
        var type = (string?)page["type"] ?? "Normal";
        var whole = new JObject
        {
            ["id"] = talk, ["pageId"] = index, ["type"] = type, ["viewTemplateName"] = "conversation_page_" + type.ToLowerInvariant(),
            ["layout"] = "LeftAvatar", ["avatar"] = "speaker_" + speaker, ["title"] = NameOf(speaker),
            ["text"] = text, ["nextPageId"] = next, ["acceptedPage"] = next, ["declinedPage"] = End,
            ["acceptLocale"] = type == "Normal" ? text + "_YES" : "", ["declineLocale"] = (bool?)page["no"] == true ? text + "_NO" : "",
        };
        whole.Merge(new JObject(page.Properties().Where(entry => entry.Name is not ("speaker" or "no"))));
        return whole;
    });

    /// <summary>Of the host only the mood is named.</summary>
    private static string NameOf(string speaker) =>
        speaker.Contains('_') ? $"VYX2_SEASON_{speaker.Split('_')[0].ToUpperInvariant()}_NAME" : "VYX2_PLAZA_HOST_NAME";
}
