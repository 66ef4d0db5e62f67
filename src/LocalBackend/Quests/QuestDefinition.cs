using System.Globalization;
using LocalBackend.Rewards;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

/// <summary>A quest as the seed has it. What it leaves out is 0, false or none.</summary>
internal sealed class QuestDefinition
{
    public const string SeasonalType = "SeasonalEventQuest";

    private const string Love = "love ";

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

    /// <summary>The one in whose months it can be had.</summary>
    public Season? Season { get; }

    public QuestDefinition[] Parts { get; }

    /// <summary>Above 0, so many of the parts are chosen for each player and day.</summary>
    public int Chosen { get; }

    public int Target { get; }

    /// <summary>Nobody below it is given the goal. A level, or the name of what it opens.</summary>
    public JToken FromLevel { get; }

    /// <summary>Guests cannot do it.</summary>
    public bool IsForRegistered { get; }

    /// <summary>Nobody has a quest of the season before this day of the month.</summary>
    public int FromDay { get; }

    /// <summary>Only who has finished that quest in an earlier month has this one.</summary>
    public string? FormerId { get; }

    /// <summary>Only who takes part in the story of the month has it.</summary>
    public bool IsForParticipants { get; }

    /// <summary>What is counted for it here. Without any, clients report its steps.</summary>
    public string[] Deeds { get; }

    /// <summary>The types of creations to love, where nothing else is a step.</summary>
    public IReadOnlyList<string> TypesToLove => Array.TrueForAll(Deeds, deed => deed.StartsWith(Love, StringComparison.Ordinal)) ? [.. Deeds.Select(deed => deed[Love.Length..])] : [];

    /// <summary>It needs not be accepted.</summary>
    public bool BeginsActive { get; }

    /// <summary>What was done before it was accepted counts too, from its first day on, whether or not the one before it is done.</summary>
    public bool CountsAhead { get; }

    public Amounts Amounts { get; }

    public string[] Items { get; }

    /// <summary>The badge that stays on the profile.</summary>
    public string? Achievement { get; }

    public bool HasReward => Amounts != default || Items.Length > 0;

    public bool IsDaily => Type is "StaticDailyQuest" or "RandomDailyQuest";

    /// <summary>It begins anew with each month.</summary>
    public bool IsSeasonal => Type == SeasonalType;

    public IEnumerable<QuestDefinition> WithParts => Parts.SelectMany(part => part.WithParts).Prepend(this);

    public bool Requires(string questId) => requiredId == questId;

    /// <summary>Whether the quest that has to come first has brought its reward.</summary>
    public bool IsOpen(Predicate<string> isAwarded) => requiredId.Length == 0 || isAwarded(requiredId);

    public JObject ToJson() => new()
    {
        ["definitionId"] = Id,
        ["questType"] = Type,
        ["parentDefinitionId"] = Parent?.Id ?? "",
        ["requiredQuestId"] = requiredId,
        ["target"] = Target,
        ["currencyRewards"] = Amounts.CurrencyList(),
        ["xpReward"] = Amounts.Fame > 0 ? Amounts.Fame.ToString(CultureInfo.InvariantCulture) : "",
        ["itemRewards"] = new JArray(Items),
        ["children"] = new JArray(Parts.Select(part => part.ToJson())),
    };
}
