using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Tells clients which character stands where in which phase of a quest, and what he says. In the seed a talk is the list of its
/// pages: what a page does not say follows from its place and from the names of the texts.
/// </summary>
/// <param name="season">The story that runs.</param>
internal sealed class SeasonStory(Season season)
{
    private const int End = -1;

    private readonly string goodbye = season.TextKey("BYE");

    public JObject ToJson() => new()
    {
        ["base"] = new JArray(season.Seed["places"]!.Cast<JObject>().SelectMany(Records).Append(Farewell)),
        ["conversationsPages"] = new JArray(((JObject)season.Seed["talks"]!).Properties()
            .SelectMany(talk => Pages(talk.Name, [.. WithShop((JArray)talk.Value)]))
            .Concat(Pages(season.Farewell, [new JObject { ["speaker"] = "ask", ["bye"] = true }]))),
    };

    private JObject Farewell => new()
    {
        ["itemContainer"] = "Global", ["questId"] = season.Farewell, ["phase"] = "FullyProgressed", ["conversation"] = season.Farewell, ["questAction"] = "Complete",
    };

    /// <summary>What all records of a place have in common stands there once, and a record may hold in several phases.</summary>
    private IEnumerable<JObject> Records(JObject place) =>
        from record in place["records"]!.Cast<JObject>()
        from phase in record["phase"] as JArray ?? [record["phase"]!]
        select Whole(place, record, phase);

    private JObject Whole(JObject place, JObject record, JToken phase)
    {
        var whole = new JObject(place.Properties().Where(entry => entry.Name is not ("records" or "at")));
        whole.Merge(record);
        whole["phase"] = phase;

        // Other seasons may have a place of the same name in the room.
        if (place["at"] is not null)
            whole["itemContainer"] = $"{season.Name}: {place["itemContainer"]}";
        if (record["hostLocale"] is not null)
            whole["hostImage"] ??= "host_proud";
        return whole;
    }

    /// <summary>Whoever has something to sell offers it on a page of its own.</summary>
    private IEnumerable<JObject> WithShop(JArray pages)
    {
        foreach (var page in pages.Cast<JObject>())
        {
            yield return page;
            if (page["shop"] is { } seller)
                yield return new JObject { ["speaker"] = seller, ["type"] = "SpecialCurrencyShop", ["text"] = season.TextKey("SHOP"), ["shopId"] = season.ShopId };
        }
    }

    private IEnumerable<JObject> Pages(string talk, JObject[] pages) => pages.Select((page, index) =>
    {
        var text = $"VYX2_{talk.ToUpperInvariant()}_{index + 1}";
        var (speaker, next) = ((string)page["speaker"]!, index + 1 < pages.Length ? index + 1 : End);
        var type = (string?)page["type"] ?? "Normal";
        var whole = new JObject
        {
            ["id"] = talk, ["pageId"] = index, ["type"] = type, ["viewTemplateName"] = "conversation_page_" + type.ToLowerInvariant(),
            ["layout"] = "LeftAvatar", ["avatar"] = "speaker_" + speaker, ["title"] = NameOf(speaker),
            ["text"] = text, ["nextPageId"] = next, ["acceptedPage"] = next, ["declinedPage"] = End,
            ["acceptLocale"] = type == "Normal" ? text + "_YES" : "", ["declineLocale"] = (bool?)page["no"] == true ? text + "_NO" : "",
        };
        if ((bool?)page["bye"] == true)
            whole["acceptLocale"] = goodbye;
        if (page["shop"] is not null)
        {
            whole["acceptLocale"] = goodbye;
            whole["acceptedPage"] = End;
            whole["declineLocale"] = season.TextKey("SHOP_ASK");
            whole["declinedPage"] = next;
        }

        whole.Merge(new JObject(page.Properties().Where(entry => entry.Name is not ("speaker" or "no" or "bye" or "shop"))));
        return whole;
    });

    /// <summary>Of the host only the mood is named.</summary>
    private static string NameOf(string speaker) =>
        speaker.Contains('_') ? $"VYX2_SEASON_{speaker.Split('_')[0].ToUpperInvariant()}_NAME" : "VYX2_PLAZA_HOST_NAME";
}
