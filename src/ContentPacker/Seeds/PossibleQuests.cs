using Newtonsoft.Json.Linq;

namespace ContentPacker.Seeds;

/// <summary>
/// Refuses quests that the weakest player who gets them cannot finish, as far as the content tells: alone, without VIP and without diamonds, as a guest
/// unless the quest is for registered players, and on level 1 unless it names a higher one.
/// </summary>
internal sealed class PossibleQuests
{
    private const int AnyNumber = 1_000_000;

    private readonly Dictionary<string, SourceValue> pickups;
    private readonly Dictionary<string, SourceValue> items;
    private readonly HashSet<string> festivalShops;
    private readonly Dictionary<string, int> works;
    private readonly Dictionary<string, int> levels;
    private readonly HashSet<string> spoken;
    private readonly int greetings;

    /// <param name="read">Reads a file of the seed.</param>
    /// <param name="items">All items that players can own.</param>
    /// <param name="rooms">All rooms, whose objects complete quests too.</param>
    public PossibleQuests(Func<string, SourceValue> read, IEnumerable<SourceValue> items, IEnumerable<SourceValue> rooms)
    {
        pickups = read("seed/pickups.json").Entries.ToDictionary(pickup => pickup.Name, pickup => pickup.Value);
        this.items = items.ToDictionary(item => item.Need("id").Text);
        festivalShops = [.. read("seed/shops.json").Items.Where(shop => shop["festival"] is not null).Select(shop => shop.Need("lookUpId").Text)];
        levels = read("config/Hud/LevelGates.json").Need("fields").Entries.ToDictionary(gate => gate.Name, gate => gate.Value.Whole);
        works = new()
        {
            ["Looks"] = CountWorks("looks"),
            ["ArtBooks"] = CountWorks("pages"),
            ["Movies"] = CountWorks("movies"),
            ["MyHome"] = CountWorks("homes"),
            ["WAYD"] = read("seed/residents.json").Items.Count,
        };

        var ways = rooms.SelectMany(room => room.ToJson().SelectTokens("$..components[*]")).OfType<JObject>()
            .Select(component => (Type: (string?)component["type"], Quest: (string?)component.SelectToken("fields.questId"))).ToHashSet();
        spoken = [.. ways.Where(way => way.Type == "MultiplayerChatTargetHandler" && !ways.Contains(("MultiplayerEmoteTargetHandler", way.Quest))).Select(way => way.Quest!)];

        // Only one counts, because a player has to wait hours between two free greetings.
        greetings = read("seed/greetings.json").Items.Any(greeting => greeting["hard"] is null) ? 1 : 0;

        // Works with a day appear later or only at a festival, so not every player finds them.
        int CountWorks(string list) => read($"seed/creations/{list}.json").Items.Count(work => work["day"] is null);
    }

    /// <param name="quest">The quest with its parts.</param>
    /// <param name="isDaily">Whether the quest starts again each day.</param>
    public void Check(SourceValue quest, bool isDaily)
    {
        var parts = quest["parts"]?.Items ?? [];
        foreach (var part in parts)
            Check(part, isDaily);

        if (quest["chosen"] is { } chosen && parts.Count(part => part["fromLevel"] is null && part["registered"] is null) < chosen.Whole)
            throw chosen.Slip($"Fewer than {chosen.Whole} of the parts are for new guests.");
        if (quest["registered"] is null && quest.Need("id") is var id && spoken.Contains(id.Text))
            throw id.Slip("Only words in the chat complete this, and guests may not write. It needs an emote as a second way, or \"registered\".");
        if (quest["counts"] is not { } counts)
            return;

        var steps = (counts.IsList ? counts.Items : [counts]).Sum(deed => CountSteps(deed.Text, quest, isDaily));
        if (steps < (quest["target"]?.Whole ?? 0))
            throw counts.Slip($"Who is alone, {(quest["registered"] is null ? "a guest, " : "")}no VIP and without diamonds can do this {steps} times, but the target is {quest.Need("target").Whole}.{(isDaily ? "" : " What is there only so often in a day needs \"ahead\".")}");
    }

    /// <summary>How often every player who gets the quest can certainly do this deed.</summary>
    private int CountSteps(string deed, SourceValue quest, bool isDaily)
    {
        if (deed == "greeting")
            return isDaily || quest["ahead"] is not null ? greetings : 0;
        if (pickups.TryGetValue(deed, out var pickup))
        {
            if (pickup["vip"] is not null)
                return 0;
            if (isDaily)
                return pickup["recurrence"] is null ? pickup["times"]?.Whole ?? 1 : 0;
            return quest["ahead"] is null ? 0 : AnyNumber;
        }

        return deed.Split(' ') switch
        {
            ["buy" or "emote", var item] => IsForCoins(items[item]) ? AnyNumber : 0,
            ["friend"] => quest["registered"] is null ? 0 : works["WAYD"],
            ["make", "Movies"] => IsOpen("movieStudio") ? AnyNumber : 0,
            ["make", "MyHome"] => IsOpen("myHome") ? AnyNumber : 0,
            ["make", "WAYD"] or ["comment", _] => quest["registered"] is null ? 0 : AnyNumber,
            ["love" or "visit", "MyHome"] => IsOpen("myHome") ? works["MyHome"] : 0,
            ["love", var type] => works[type],
            _ => AnyNumber,
        };

        bool IsOpen(string gate) => quest["fromLevel"] is { } level && (level.IsText ? levels[level.Text] : level.Whole) >= levels[gate];
    }

    private bool IsForCoins(SourceValue item) => item["sold"]?.Items.Any(sale =>
        sale["hard"] is null && sale["pompoms"] is null && sale["vip"] is null && sale["fromDay"] is null && !festivalShops.Contains(sale.Need("shop").Text)) == true;
}
