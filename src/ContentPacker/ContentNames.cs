using System.Text;
using System.Text.RegularExpressions;
using ContentFormat;
using ContentPacker.Seasons;
using Vyx2.Quests;

namespace ContentPacker;

/// <summary>
/// All names that content may refer to, by kind. Some kinds are names of files. The others are defined where their thing is described, each name once.
/// </summary>
internal sealed partial class ContentNames(string contentFolder)
{
    public const string State = "state of a quest";
    public const string Step = "quest or step of the tour";
    public const string Row = "row in config/Quests/*DailyUiToQuestRelation.json";
    public const string SpeakerTemplate = "speaker's template";
    public const string BubblePart = "part of a speech bubble";
    public const string Switch = "festival or switch";

    private const string Speakers = "templates/Quests/speakers";
    private const string Conversations = "config/Quests/conversations/";

    /// <summary>Deeds for quests that have fixed names. The names of all other deeds come from pickups, items and kinds of creations.</summary>
    private static readonly string[] Deeds = ["petting", "greeting", "friend", "game", "round", "pompoms", "visit MyHome"];

    private static readonly string[] Creations = ["ArtBooks", "Looks", "Movies", "MyHome", "WAYD"];

    private readonly Dictionary<(string Kind, string Name), SourceValue> defined = [];
    private readonly Dictionary<string, KnownNames> known = [];

    /// <summary>All assets and pictures, also the generated ones. The names that are made of them may be asked for only afterwards.</summary>
    public IReadOnlyList<ContentFile> Files { get; set; } = [];

    /// <summary>The names of a kind. It must be complete when somebody asks for it.</summary>
    public KnownNames this[string kind] => known.TryGetValue(kind, out var names) ? names : known[kind] = new KnownNames(kind, Find(kind));

    public void Define(string kind, string name, SourceValue place)
    {
        if (!defined.TryAdd((kind, name), place))
            throw place.Slip($"The {kind} \"{name}\" already stands in {defined[(kind, name)].Place}.");
    }

    public IEnumerable<(string Name, SourceValue Place)> DefinedAs(string kind) =>
        defined.Where(entry => entry.Key.Kind == kind).Select(entry => (entry.Key.Name, entry.Value));

    private IEnumerable<string> Find(string kind) => kind switch
    {
        "room" => NamesIn("rooms", ".json"),
        "prop" => NamesIn("props", ".svg"),
        "sound" => NamesIn("sounds", ""),
        "speaker" => NamesIn(Speakers, ".json").Select(name => name.Replace("speaker_", "", StringComparison.Ordinal)).Concat(NamesIn("art/seasons", ".svg")),
        SpeakerTemplate => NamesIn(Speakers, ".json"),
        BubblePart => ContentFile.ReadAll(contentFolder, "layouts/Quests", "_bubble.json").SelectMany(bubble => SourceValue.Parse(bubble).Texts)
            .Where(entry => entry.Member == "name").Select(entry => entry.Text.Text),
        "level" => Read("config/Hud/LevelGates.json").Need("fields").Entries.Select(gate => gate.Name),
        Row => ((string[])["Daily", "RandomDaily"])
            .SelectMany(list => Read($"config/Quests/{list}UiToQuestRelation.json").Need("fields").Need("containerToQuestId").Items).Select(row => row.Need("questId").Text),
        State => Enum.GetNames<QuestState>(),
        Step => Defined("quest").Concat(Enum.GetNames<IntroQuestId>()),
        "text" => TextFiles.KeysIn(contentFolder)
            .Concat(ContentFile.ReadAll(contentFolder, TextSources.OnDemandFolder, $"{Languages.Default}.json").SelectMany(file => SourceValue.Parse(file).Entries).Select(text => text.Name)),
        "deed" => Deeds.Concat(Defined("pickup"))
            .Concat(Creations.SelectMany(type => (string[])[$"make {type}", $"love {type}", $"comment {type}"]))
            .Concat(Defined("item").SelectMany(item => (string[])[$"buy {item}", $"emote {item}"])),

        "conversation" => FindConversations(),
        Switch => FindSwitches().Concat(Read("seed/remote-configuration.json").Entries.Select(setting => setting.Name)).Append("season"),
        "picture" => Files.Where(file => file.Ending is ".svg" or ".png" or ".jpg").SelectMany(KeysOf),
        "asset" => Files.SelectMany(KeysOf),
        "style" => Files.Where(file => file.Path.StartsWith("styles/", StringComparison.Ordinal)).SelectMany(file => IdsIn(file).Append(file.Key)),
        "file" => Files.SelectMany(file => (string[])[file.Path, Wings.Without(file.Path)]).Select(path => path.Split('.')[0]),
        _ => Defined(kind),
    };

    /// <summary>A conversation is found by its bare name, so no other JSON file may have that.</summary>
    private IEnumerable<string> FindConversations()
    {
        foreach (var namesakes in Files.Where(file => file.Ending == ".json").GroupBy(file => file.Key))
        {
            if (namesakes.FirstOrDefault(file => file.Path.StartsWith(Conversations, StringComparison.Ordinal)) is not { } conversation)
                continue;
            if (namesakes.FirstOrDefault(file => file != conversation) is { } other)
                throw new ContentException(other.Source, $"The conversation {conversation.Path} has the same name.");
            yield return conversation.Key;
        }
    }

    /// <summary>The names by which festivals and seasons switch props on and off; docs/festivals.md describes them.</summary>
    private IEnumerable<string> FindSwitches() =>
        from events in Read("seed/festivals.json").Items.Select(festival => (Name: festival.Need("id").Text, Source: festival))
            .Concat(ContentFile.ReadAll(contentFolder, SeasonSource.Folder, ".json").Select(file => (Name: file.Key, Source: SourceValue.Parse(file).Need("rooms"))))
        from name in events.Source.Texts.Where(entry => entry.Member == "insteadOf").SelectMany(entry => (string[])[$"{entry.Text.Text}_away", $"{events.Name}_{entry.Text.Text}"]).Prepend(events.Name)
        select name;

    private IEnumerable<string> Defined(string kind) => DefinedAs(kind).Select(entry => entry.Name);

    private IEnumerable<string> NamesIn(string folder, string ending) => ContentFile.ReadAll(contentFolder, folder, ending).Select(file => file.Key);

    private SourceValue Read(string path) => SourceValue.Parse(ContentFile.Read(contentFolder, path));

    /// <summary>The bare name, the path below the first folder and the whole path.</summary>
    private static string[] KeysOf(ContentFile file)
    {
        var path = Wings.Without(file.Path)[..^file.Ending.Length];
        return [file.Key, path[(path.IndexOf('/') + 1)..], path];
    }

    /// <summary>Ids inside a style's file, by which code refers to it.</summary>
    private static IEnumerable<string> IdsIn(ContentFile style) => StyleId().Matches(Encoding.UTF8.GetString(style.Bytes)).Select(match => match.Groups[1].Value);

    [GeneratedRegex("""
        "[iI]d"\s*:\s*"([^"]+)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex StyleId();
}
