using System.Globalization;
using LocalBackend.Creations;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>A quest as the seed describes it. Values that the seed leaves out are 0, false or null.</summary>
internal sealed class QuestDefinition
{
    public const string SeasonalType = "SeasonalEventQuest";

    /// <summary>The deeds that need somebody's home. Each home counts once.</summary>
    public const string VisitHome = "visit MyHome";
    public const string LoveHome = Love + "MyHome";

    public const string LoveStatus = Love + StatusPosts.Type;

    /// <summary>Begins the names of deeds that give a heart to a type of creations.</summary>
    public const string Love = "love ";

    private const string Comment = "comment ";

    private readonly string requiredId;

    public QuestDefinition(JObject seed, string type, QuestDefinition? parent = null, Season? season = null)
    {
        Id = (string)seed["id"]!;
        Type = type;
        Parent = parent;
        Season = season;
        Parts = [.. (seed["parts"] ?? new JArray()).Cast<JObject>().Select(part => new QuestDefinition(part, type, this, season))];
        Chosen = (int?)seed["chosen"] ?? 0;
        Target = (int?)seed["target"] ?? (Chosen > 0 ? Chosen : Parts.Length);
        FromLevel = seed["fromLevel"] ?? 1;
        IsForRegistered = (bool?)seed["registered"] ?? false;
        Rests = (bool?)seed["rests"] ?? false;
        FromDay = (int?)seed["fromDay"] ?? 1;
        Deeds = seed["counts"] switch { JArray several => several.ToObject<string[]>()!, { } one => [(string)one!], null => [] };
        BeginsActive = IsDaily || ((bool?)seed["active"] ?? false);
        CountsAhead = (bool?)seed["ahead"] ?? false;
        requiredId = (string?)seed["after"] ?? "";
        FormerId = (string?)seed["again"];
        IsForParticipants = (bool?)seed["begun"] ?? false;
        Amounts = Amounts.From(seed);
        Items = seed["items"]?.ToObject<string[]>() ?? [];
        Achievement = (string?)seed["achievement"];
    }

    public string Id { get; }

    public string Type { get; }

    public QuestDefinition? Parent { get; }

    /// <summary>The season in whose months the quest is available; null if it does not belong to a season.</summary>
    public Season? Season { get; }

    public QuestDefinition[] Parts { get; }

    /// <summary>Number of parts that are chosen at random for each player and day; 0 if a player gets all parts.</summary>
    public int Chosen { get; }

    public int Target { get; }

    /// <summary>Lowest level of players who get this goal: a number, or the name of a feature that opens at that level.</summary>
    public JToken FromLevel { get; }

    /// <summary>Whether the quest is only for registered players.</summary>
    public bool IsForRegistered { get; }

    /// <summary>Whether the whole to which the quest belongs can be finished without it by players who are not registered.</summary>
    public bool Rests { get; }

    /// <summary>First day of the month on which the season's quest is available.</summary>
    public int FromDay { get; }

    /// <summary>Id of a quest that a player must have finished in an earlier month to get this one; null if there is none.</summary>
    public string? FormerId { get; }

    /// <summary>Whether only players get this quest who have taken part in the month's story.</summary>
    public bool IsForParticipants { get; }

    /// <summary>Names of the deeds that the backend counts for the quest. If there are none, clients report its steps.</summary>
    public string[] Deeds { get; }

    /// <summary>
    /// Whether the quest can only be done with what others have made, of which there may be too little. Comments that count beside hearts change
    /// nothing, because the task does not ask for them and not everybody may write them.
    /// </summary>
    public bool NeedsOthers => DeedsWithOthers.Any() && Deeds.Except(DeedsWithOthers).All(deed => deed.StartsWith(Comment, StringComparison.Ordinal));

    /// <summary>The hearts and visits that count for the quest.</summary>
    public IEnumerable<string> DeedsWithOthers => Deeds.Where(deed => deed == VisitHome || deed.StartsWith(Love, StringComparison.Ordinal));

    /// <summary>Whether the quest is active without being accepted.</summary>
    public bool BeginsActive { get; }

    /// <summary>Whether deeds count from the quest's first day, even before it is accepted and before the required quest is finished.</summary>
    public bool CountsAhead { get; }

    public Amounts Amounts { get; }

    public string[] Items { get; }

    /// <summary>Achievement that the player gets for the quest and that stays visible on the profile; null if there is none.</summary>
    public string? Achievement { get; }

    public bool HasReward => Amounts != default || Items.Length > 0;

    public bool IsDaily => Type is "StaticDailyQuest" or "RandomDailyQuest";

    /// <summary>Whether the quest starts again each month.</summary>
    public bool IsSeasonal => Type == SeasonalType;

    public IEnumerable<QuestDefinition> WithParts => Parts.SelectMany(part => part.WithParts).Prepend(this);

    public bool Requires(string questId) => requiredId == questId;

    /// <summary>Whether the required quest, if there is one, is finished and paid.</summary>
    public bool IsOpen(Predicate<string> isAwarded) => requiredId.Length == 0 || isAwarded(requiredId);

    /// <param name="giftOf">Gives what the player gets for a quest.</param>
    public JObject ToJson(Func<QuestDefinition, Gift> giftOf)
    {
        var gift = giftOf(this);
        return new JObject
        {
            ["definitionId"] = Id,
            ["questType"] = Type,
            ["parentDefinitionId"] = Parent?.Id ?? "",
            ["requiredQuestId"] = requiredId,
            ["target"] = Target,
            ["currencyRewards"] = gift.Amounts.CurrencyList(),
            ["xpReward"] = gift.Amounts.Fame > 0 ? gift.Amounts.Fame.ToString(CultureInfo.InvariantCulture) : "",
            ["itemRewards"] = new JArray(gift.Items),
            ["children"] = new JArray(Parts.Select(part => part.ToJson(giftOf))),
        };
    }
}
