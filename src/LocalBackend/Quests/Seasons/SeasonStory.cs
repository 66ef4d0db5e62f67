using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// Describes for clients which character stands where in each phase of a quest, and what the character says. The seed lists only the pages of each
/// talk; everything else follows from their order and from the names of the texts.
/// </summary>
/// <param name="season">The season whose story is told.</param>
/// <param name="isEnding">Whether the season is in its last days, and the player hears only with his first task when the story is over.</param>
internal sealed class SeasonStory(Season season, bool isEnding)
{
    private const int End = -1;

    /// <summary>Names of the talks that mention the time until the story goes on.</summary>
    private readonly HashSet<string?> waitingTalks = [.. season.Seed["places"]!.SelectMany(place => place["records"]!).Where(record => record["until"] is not null).Select(record => (string?)record["conversation"])];

    /// <summary>Name of the talk that ends with the first task.</summary>
    private readonly string firstTask = (string)season.Seed["places"]!.SelectMany(place => place["records"]!).First(record => (string?)record["questAction"] == "Active")["conversation"]!;

    public JObject ToJson() => new()
    {
        ["base"] = new JArray(season.Seed["places"]!.Cast<JObject>().SelectMany(Records).Concat(Days).Append(Farewell)),
        ["conversationsPages"] = new JArray(((JObject)season.Seed["talks"]!).Properties()
            .SelectMany(talk => Pages(talk.Name, [.. WithShop((JArray)talk.Value), .. isEnding && talk.Name == firstTask ? [TimeLeft] : Array.Empty<JObject>()]))
            .Concat(season.Days.SelectMany(day => Pages((string)day.Quest["id"]!, [day.Page])))
            .Concat(Pages(season.Farewell, [new JObject { ["speaker"] = "ask", ["bye"] = true }]))),
    };

    /// <summary>Talks after the end of the story. They come last in the list for their place, so that clients prefer them to earlier ones.</summary>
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

    private static JObject TimeLeft => new() { ["speaker"] = "startled", ["text"] = "VYX2_SEASON_ENDS{0}", ["localeArgument"] = "end_key", ["acceptLocale"] = "VYX2_SEASON_ENDS_YES" };

    private JObject Farewell => new()
    {
        ["itemContainer"] = "Global", ["questId"] = season.Farewell, ["phase"] = "FullyProgressed", ["conversation"] = season.Farewell, ["questAction"] = "Complete",
    };

    /// <summary>
    /// The records of a place. Values that all of them share are written at the place, and a record may be valid in several phases.
    /// </summary>
    private IEnumerable<JObject> Records(JObject place) =>
        from record in place["records"]!.Cast<JObject>()
        from phase in record["phase"] as JArray ?? [record["phase"]!]
        select Whole(place, record, phase);

    private JObject Whole(JObject place, JObject record, JToken phase)
    {
        var whole = new JObject(place.Properties().Where(entry => entry.Name is not ("records" or "at")));
        whole.Merge(record);
        whole["phase"] = phase;

        // The name includes the season, because other seasons may have a place of the same name.
        if (place["at"] is not null)
            whole["itemContainer"] = $"{season.Name}: {place["itemContainer"]}";
        if (record["hostLocale"] is not null)
            whole["hostImage"] ??= "host_face";
        return whole;
    }

    /// <summary>Adds a page with the shop after each page on which a character has something to sell.</summary>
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
    /// The pages of a talk. Reactions to a player's second possible answer are put before the last page, because a player who
    /// reaches the last page has heard the whole talk. After a reaction, the talk continues as after the first possible answer.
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
                    var reply = new JObject { ["speaker"] = page["reply"], ["text"] = SeasonTexts.Of(talk, asked) + "_REPLY", ["declineLocale"] = season.TextKey("BYE") };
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

    private JObject Page(string talk, int index, JObject page, int number, int next)
    {
        var (text, speaker, type) = (SeasonTexts.Of(talk, index), (string)page["speaker"]!, (string?)page["type"] ?? "Normal");
        var (accept, decline) = SeasonTexts.AnswersTo(season.Name, text, name => page[name] is not null);
        var whole = new JObject
        {
            ["id"] = talk, ["pageId"] = number, ["type"] = type, ["viewTemplateName"] = "conversation_page_" + type.ToLowerInvariant(), ["layout"] = "LeftAvatar",
            ["avatar"] = "speaker_" + speaker, ["title"] = SeasonTexts.NameOf(speaker), ["text"] = text, ["nextPageId"] = next, ["acceptedPage"] = next, ["declinedPage"] = End,
            ["acceptLocale"] = accept, ["declineLocale"] = decline,
        };
        if (page["shop"] is not null)
            (whole["acceptedPage"], whole["declinedPage"]) = (End, next);

        whole.Merge(new JObject(page.Properties().Where(entry => entry.Name is not ("speaker" or "no" or "bye" or "shop" or "reply"))));
        return whole;
    }
}
