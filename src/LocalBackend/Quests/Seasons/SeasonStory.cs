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

    /// <summary>They say how long it is until the story goes on.</summary>
    private readonly HashSet<string?> waitingTalks = [.. season.Seed["places"]!.SelectMany(place => place["records"]!).Where(record => record["until"] is not null).Select(record => (string?)record["conversation"])];

    public JObject ToJson() => new()
    {
        ["base"] = new JArray(season.Seed["places"]!.Cast<JObject>().SelectMany(Records).Concat(Days).Append(Farewell)),
        ["conversationsPages"] = new JArray(((JObject)season.Seed["talks"]!).Properties()
            .SelectMany(talk => Pages(talk.Name, [.. WithShop((JArray)talk.Value)]))
            .Concat(season.Days.SelectMany(day => Pages((string)day.Quest["id"]!, [day.Page])))
            .Concat(Pages(season.Farewell, [new JObject { ["speaker"] = "ask", ["bye"] = true }]))),
    };

    /// <summary>What is told after the story's end comes last in its place, and so before all else.</summary>
    private IEnumerable<JObject> Days
    {
        get
        {
            var place = season.Seed["places"]!.FirstOrDefault(place => (string?)place["itemContainer"] == (string?)season.Seed["days"]?["place"]) as JObject;
            return season.Days.Select(day => Whole(place!, new JObject
            {
                ["questId"] = day.Quest["id"], ["conversation"] = day.Quest["id"], ["questAction"] = "Complete", ["exclamation"] = true, ["item"] = season.Seed["days"]!["item"] ?? place!["item"],
            }, "FullyProgressed"));
        }
    }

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

    /// <summary>
    /// The answers to a player's second answers stand before the last page, for whoever comes to that one has heard the whole talk. They lead back
    /// to where the first answer would have led.
    /// </summary>
    private IEnumerable<JObject> Pages(string talk, JObject[] pages)
    {
        var replies = pages.Index().Where(page => page.Item["reply"] is not null).ToList();
        var isWaiting = waitingTalks.Contains(talk);
        for (var index = 0; index < pages.Length; index++)
        {
            if (index == pages.Length - 1)
            {
                foreach (var (number, (asked, page)) in replies.Index())
                {
                    var reply = new JObject { ["speaker"] = page["reply"], ["text"] = TextOf(talk, asked) + "_REPLY", ["declineLocale"] = goodbye };
                    yield return Page(talk, asked, reply, index + number, NumberOf(asked + 1));
                }
            }

            var whole = Page(talk, index, pages[index], NumberOf(index), NumberOf(index + 1));
            if (pages[index]["reply"] is not null)
                whole["declinedPage"] = pages.Length - 1 + replies.FindIndex(page => page.Index == index);
            if (isWaiting)
                whole["localeArgument"] = "until_key";
            yield return whole;
        }

        int NumberOf(int index) => index < pages.Length - 1 ? index : index < pages.Length ? index + replies.Count : End;
    }

    private static string TextOf(string talk, int page) => $"VYX2_{talk.ToUpperInvariant()}_{page + 1}";

    private JObject Page(string talk, int index, JObject page, int number, int next)
    {
        var (text, speaker, type) = (TextOf(talk, index), (string)page["speaker"]!, (string?)page["type"] ?? "Normal");
        var whole = new JObject
        {
            ["id"] = talk, ["pageId"] = number, ["type"] = type, ["viewTemplateName"] = "conversation_page_" + type.ToLowerInvariant(), ["layout"] = "LeftAvatar",
            ["avatar"] = "speaker_" + speaker, ["title"] = NameOf(speaker), ["text"] = text, ["nextPageId"] = next, ["acceptedPage"] = next, ["declinedPage"] = End,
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

        whole.Merge(new JObject(page.Properties().Where(entry => entry.Name is not ("speaker" or "no" or "bye" or "shop" or "reply"))));
        return whole;
    }

    /// <summary>Of the host only the mood is named.</summary>
    private static string NameOf(string speaker) =>
        speaker.Contains('_') ? $"VYX2_SEASON_{speaker.Split('_')[0].ToUpperInvariant()}_NAME" : "VYX2_PLAZA_HOST_NAME";
}
