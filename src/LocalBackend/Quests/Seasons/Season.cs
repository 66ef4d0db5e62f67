using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>
/// A season: a story with quests, characters and things, which comes back in certain months of each year. The seed has a file for each.
/// </summary>
internal sealed class Season
{
    private const int FindsADay = 10;

    /// <summary>
    /// Day of the month on which the host announces the end. In every month, players then have time to spend the season's currency.
    /// </summary>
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

    /// <summary>Name of the season, and of its switch in the remote configuration.</summary>
    public string Name { get; }

    public JObject Seed { get; }

    public IReadOnlyList<QuestDefinition> Quests { get; }

    public string Farewell => SeasonTexts.FarewellOf(Name);

    /// <summary>
    /// A talk for each day after the story's end, with its quest and its only page. The quest's id is also
    /// the name of the talk. Each quest requires the one before, so a player who was away misses none.
    /// </summary>
    public IReadOnlyList<(JObject Quest, JObject Page)> Days { get; }

    /// <summary>The season's currency, which players find in rooms.</summary>
    public Pickup Find { get; }

    /// <summary>The shop in which the season's characters sell things.</summary>
    public string ShopId => ShopOf(Name);

    /// <summary>Names of the props that the season's own props replace.</summary>
    public IEnumerable<string> InsteadOf => Seed["rooms"]!.SelectMany(room => room.First!).Select(prop => (string?)prop["insteadOf"]).OfType<string>().Distinct();

    public static string ShopOf(string season) => "shop_vyx2_" + season;

    /// <summary>Positions of the season's characters in a room. Players must be able to click them.</summary>
    public IEnumerable<JToken> CharactersIn(string room) => Seed["places"]!.Where(place => (string?)place["scene"] == room).Select(place => place["at"]).OfType<JToken>();

    public bool IsAt(DateTimeOffset time) => months.Contains(time.UtcDateTime.Month);

    /// <summary>Key of a text that belongs to this season.</summary>
    public string TextKey(string name) => SeasonTexts.Of(Name, name);

    private IEnumerable<(JObject Quest, JObject Page)> ReadDays()
    {
        var former = Seed["days"]?["after"];
        foreach (var (number, page) in (Seed["days"]?["pages"] ?? new JArray()).Cast<JObject>().Index())
        {
            var day = SeasonTexts.FirstDayAfterStory + number;
            var quest = new JObject { ["id"] = SeasonTexts.DayOf(Name, day), ["after"] = former, ["fromDay"] = day, ["active"] = true };
            yield return (quest, new JObject(page) { ["bye"] = true });
            former = quest["id"];
        }
    }
}
