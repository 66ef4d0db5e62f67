using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>A story that comes back in some months of each year, with all that belongs to it; its file in the seed tells it.</summary>
internal sealed class Season
{
    private const int FindsADay = 10;

    /// <summary>The last talk of a story comes the day before.</summary>
    private const int FirstDayAfterStory = 13;

    /// <summary>Leaves time to spend what was found, in any month.</summary>
    private const int DayOfFarewell = 28;

    private readonly int[] months;

    public Season(string name, JObject seed)
    {
        (Name, Seed) = (name, seed);
        months = seed["months"]!.ToObject<int[]>()!;
        Days = [.. ReadDays()];
        var farewell = new JObject { ["id"] = Farewell, ["fromDay"] = DayOfFarewell, ["active"] = true, ["begun"] = true };
        Quests = [.. seed["quests"]!.Concat(Days.Select(day => day.Quest)).Append(farewell).Cast<JObject>().Select(quest => new QuestDefinition(quest, QuestDefinition.SeasonalType, season: this))];
        Find = new Pickup((string)seed["finds"]!["prop"]!, new JObject { ["times"] = FindsADay, [SeasonCurrency.Name] = 1 });
    }

    /// <summary>Also its switch in the remote configuration.</summary>
    public string Name { get; }

    public JObject Seed { get; }

    public IReadOnlyList<QuestDefinition> Quests { get; }

    /// <summary>The quest, and the talk, with which the host reminds of the month's end.</summary>
    public string Farewell => Name.Replace('-', '_') + "_farewell";

    /// <summary>What one hears each day after the story's end: the quest, which is also the name of its talk, and its only page. Nobody misses one, for each waits for the one before.</summary>
    public IReadOnlyList<(JObject Quest, JObject Page)> Days { get; }

    /// <summary>What lies about in rooms.</summary>
    public Pickup Find { get; }

    /// <summary>The shop whose things its characters sell.</summary>
    public string ShopId => ShopOf(Name);

    /// <summary>The props in whose places its own stand.</summary>
    public IEnumerable<string> InsteadOf => Seed["rooms"]!.SelectMany(room => room.First!).Select(prop => (string?)prop["insteadOf"]).OfType<string>().Distinct();

    public static string ShopOf(string season) => "shop_vyx2_" + season;

    /// <summary>Where they stand, whom players have to reach with the pointer.</summary>
    public IEnumerable<JToken> CharactersIn(string room) => Seed["places"]!.Where(place => (string?)place["scene"] == room).Select(place => place["at"]).OfType<JToken>();

    public bool IsAt(DateTimeOffset time) => months.Contains(time.UtcDateTime.Month);

    /// <summary>The name of a text of its own.</summary>
    public string TextKey(string name) => $"VYX2_{Name.ToUpperInvariant().Replace('-', '_')}_{name}";

    private IEnumerable<(JObject Quest, JObject Page)> ReadDays()
    {
        var former = Seed["days"]?["after"];
        foreach (var (number, page) in (Seed["days"]?["pages"] ?? new JArray()).Cast<JObject>().Index())
        {
            var day = FirstDayAfterStory + number;
            var quest = new JObject { ["id"] = $"{Name.Replace('-', '_')}_day_{day}", ["after"] = former, ["fromDay"] = day, ["active"] = true };
            yield return (quest, new JObject(page) { ["bye"] = true });
            former = quest["id"];
        }
    }
}
