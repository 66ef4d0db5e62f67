/*
 * Works out from a season's JSON which characters stand in a room at one point of its story. Of
 * picks the season by month, and the constructor collects the quests done by then. PlaceCharacters
 * goes through the places of one room and adds a prop for each whose records have one that fits.
 * Whether a record fits depends on the phase that PhaseOf derives for its quest.
 */
using System.Numerics;
using Engine;
using Newtonsoft.Json.Linq;

namespace Gallery.Rooms;

/// <summary>Who stands where when one of a season's quests has just been done, or on its first morning.</summary>
internal sealed class StoryMoment
{
    private readonly JObject seed;
    private readonly Dictionary<string, JToken> quests;
    private readonly HashSet<string> done = [];

    private StoryMoment(JObject seed, string lastDone)
    {
        this.seed = seed;
        // Quests and their parts share one dictionary, so an id may occur only once among both.
        quests = seed.SelectTokens("quests[*]").Concat(seed.SelectTokens("quests[*].parts[*]")).ToDictionary(quest => (string)quest["id"]!);
        // Follows "after" back to the start: if c comes after b and b after a, then c as the last
        // gives c, b and a. An empty id gives none. The chain must not lead back into itself.
        for (var id = lastDone; id.Length > 0; id = (string?)quests[id]["after"] ?? "")
            done.Add(id);
    }

    /// <summary>Null in a month without a season.</summary>
    /// <param name="month">In which its season runs.</param>
    /// <param name="lastDone">The quest; empty for the first morning.</param>
    public static StoryMoment? Of(int month, string lastDone) =>
        Directory.EnumerateFiles(Path.Combine(PackedRooms.ContentFolder, "seed/seasons")).Select(file => JObject.Parse(File.ReadAllText(file)))
            .FirstOrDefault(season => season["months"]!.Values<int>().Contains(month)) is { } seed ? new StoryMoment(seed, lastDone) : null;

    public List<SceneObject> PlaceCharacters(PackedRooms rooms, string room)
    {
        var placed = new List<SceneObject>();
        foreach (var place in seed["places"]!.Where(place => (string?)place["scene"] == room))
        {
            // The last fitting record wins, so later ones override earlier ones. Its own item goes
            // before that of the place, and without either nobody stands there.
            if (place["records"]!.LastOrDefault(Fits) is not { } record || (string?)(record["item"] ?? place["item"]) is not { } item)
                continue;

            var character = rooms.AddProp(item);
            character.Transform.Position = new Vector3((float)place["at"]![0]!, 0f, (float)place["at"]![1]!);
            placed.Add(character);
        }

        return placed;
    }

    private bool Fits(JToken record) => IsIn(record) && !IsHeldBack((string?)record["prioritizedQuestId"]);

    /// <summary>
    /// A record gives way while any record of the prioritized quest, in whatever place, is in its
    /// phase. This asks IsIn and not Fits, so two quests that name each other cannot cause endless
    /// recursion.
    /// </summary>
    private bool IsHeldBack(string? questId) => questId is not null && seed.SelectTokens("places[*].records[*]").Any(record => (string?)record["questId"] == questId && IsIn(record));

    /// <summary>
    /// The phase may be a single text or an array of them; both are treated as a list.
    /// </summary>
    private bool IsIn(JToken record) => (record["phase"] as JArray ?? [record["phase"]!]).Values<string>().Contains(PhaseOf((string)record["questId"]!));

    /// <summary>
    /// Null means that the quest has not been reached, for instance when the one before it is not
    /// done.
    /// </summary>
    private string? PhaseOf(string questId)
    {
        var quest = quests[questId];
        if (done.Contains(questId))
            return "Awarded";
        if ((string?)quest["after"] is { } before && !done.Contains(before))
            return null;
        // The parents of a part are its array and then the property "parts", whose own parent is
        // the quest it belongs to. A part counts as awarded once that quest is done, and has no
        // phase before.
        if (quest.Parent?.Parent is JProperty { Name: "parts", Parent: { } parent })
            return done.Contains((string)parent["id"]!) ? "Awarded" : null;
        // A quest that is not marked active is "Inactive", even without a target. An active one
        // with neither target nor parts has nothing left to do and is "FullyProgressed".
        return (bool?)quest["active"] != true ? "Inactive" : quest["target"] is null && quest["parts"] is null ? "FullyProgressed" : "Active";
    }
}
