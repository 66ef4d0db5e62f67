using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Seeds;

/// <summary>
/// Refuses mistakes in the seed when the content is built. The file forms.json beside this class describes what each seed file may contain.
/// </summary>
internal sealed class SeedForms
{
    private const string Folder = "seed";
    private const string Others = "*";
    private const string Quests = Folder + "/quests.json";
    private const string SeasonsFolder = Folder + "/seasons";

    /// <summary>Deeds for quests that have fixed names. The names of all other deeds come from pickups, items and kinds of creations.</summary>
    private static readonly string[] Deeds = ["petting", "greeting", "friend", "game", "round", "pompoms", "visit MyHome"];

    private static readonly string[] Creations = ["ArtBooks", "Looks", "Movies", "MyHome", "WAYD"];

    private readonly string contentFolder;
    private readonly JObject files;
    private readonly JObject shapes;
    private readonly Dictionary<string, Lazy<KnownNames>> names;
    private readonly Lazy<PossibleQuests> possibleQuests;

    public SeedForms(string contentFolder)
    {
        this.contentFolder = contentFolder;
        using var stream = new StreamReader(typeof(SeedForms).Assembly.GetManifestResourceStream("forms.json")!);
        var forms = JObject.Parse(stream.ReadToEnd());
        (files, shapes) = ((JObject)forms["files"]!, (JObject)forms["shapes"]!);
        possibleQuests = new(() => new(Read, Things(), ReadAll("rooms")));
        names = new()
        {
            ["tag"] = new(() => new("tag", Read("seed/tags.json").Entries.Select(tag => tag.Name))),
            ["shop"] = new(() => new("shop", Read("seed/shops.json").Items.Select(shop => shop.Need("lookUpId").Text))),
            ["item"] = new(() => new("item", Items())),
            ["questId"] = new(() => new("quest", Read(Quests).Entries.SelectMany(type => type.Value.Items).Concat(Seasons("quests")).SelectMany(IdsOf))),
            ["talk"] = new(() => new("talk", ReadAll(SeasonsFolder).SelectMany(season => season.Need("talks").Entries).Select(talk => talk.Name))),
            ["speaker"] = new(() => new("speaker", NamesOf("templates/Quests/speakers", ".json").Select(name => name.Replace("speaker_", "", StringComparison.Ordinal)).Concat(NamesOf("art/seasons", ".svg")))),
            ["room"] = new(() => new("room", NamesOf("rooms", ".json"))),
            ["prop"] = new(() => new("prop", NamesOf("props", ".svg"))),
            ["festival"] = new(() => new("festival", Read("seed/festivals.json").Items.Select(festival => festival.Need("id").Text))),
            ["resident"] = new(() => new("resident", Read("seed/residents.json").Items.Select(resident => resident.Need("name").Text))),
            ["work"] = new(() => new("work", ((string[])["looks", "pages", "movies"]).SelectMany(list => Read($"seed/creations/{list}.json").Items).Select(work => work.Need("id").Text))),
            ["deed"] = new(() => new("deed", Deeds.Concat(Read("seed/pickups.json").Entries.Select(pickup => pickup.Name))
                .Concat(Creations.SelectMany(type => (string[])[$"make {type}", $"love {type}", $"comment {type}"]))
                .Concat(Items().SelectMany(item => (string[])[$"buy {item}", $"emote {item}"])))),
            ["level"] = new(() => new("level", Read("config/Hud/LevelGates.json").Need("fields").Entries.Select(gate => gate.Name))),
        };
    }

    public void Check()
    {
        foreach (var file in ContentFile.ReadAll(contentFolder, Folder, ".json"))
            Check(file);
    }

    /// <summary>Checks a file. If forms.json does not describe it, it only has to be valid JSON.</summary>
    public void Check(ContentFile file)
    {
        var value = SourceValue.Parse(file);
        if ((files[file.Path[(Folder.Length + 1)..]] ?? files[$"{file.Folder[Folder.Length..].TrimStart('/')}/{Others}"]) is { } form)
            Check(value, form);
        if (file.Path == Quests)
            value.Entries.ToList().ForEach(type => Check(type.Value, isDaily: type.Name.EndsWith("DailyQuest", StringComparison.Ordinal)));
        else if (file.Folder == SeasonsFolder)
            Check(value.Need("quests"), isDaily: false);
    }

    private void Check(SourceValue quests, bool isDaily)
    {
        foreach (var quest in quests.Items)
            possibleQuests.Value.Check(quest, isDaily);
    }

    private void Check(SourceValue value, JToken form)
    {
        switch (form)
        {
            case JArray list:
                foreach (var item in value.Items)
                    Check(item, list[0]);
                break;
            case JObject map:
                CheckEntries(value, map);
                break;
            default:
                CheckKind(value, (string)form!);
                break;
        }
    }

    /// <summary>
    /// Checks the members of an object. In the form, "?" ends the name of an optional member; "*"
    /// stands for any other member, "*room" for names of rooms.
    /// </summary>
    private void CheckEntries(SourceValue value, JObject map)
    {
        var others = map.Properties().FirstOrDefault(entry => entry.Name.StartsWith(Others, StringComparison.Ordinal));
        var forms = map.Properties().Where(entry => entry != others).ToDictionary(entry => entry.Name.TrimEnd('?'), entry => entry.Value);
        if (others is null)
            value.Only(forms.Keys);
        foreach (var needed in map.Properties().Where(entry => entry != others && entry.Name[^1] != '?'))
            value.Need(needed.Name);
        foreach (var (name, entry) in value.Entries)
        {
            if (!forms.TryGetValue(name, out var form) && names.TryGetValue(others!.Name[Others.Length..], out var known) && !known.Value.Has(name))
                throw entry.Slip(known.Value.Miss(name));

            Check(entry, form ?? others!.Value);
        }
    }

    /// <summary>
    /// Checks a single value. Its kind is the name of a shape or of a kind of value, a choice such as "A|B|C", or a range of whole numbers such as
    /// "1..3". With "+" at the end, the value may also be a list of such values.
    /// </summary>
    private void CheckKind(SourceValue value, string kind)
    {
        if (kind[^1] == '+')
        {
            foreach (var item in value.IsList ? value.Items : [value])
                CheckKind(item, kind[..^1]);
        }
        else if (shapes[kind] is { } shape)
            Check(value, shape);
        else if (names.TryGetValue(kind, out var known) && (value.IsText || kind != "level"))
            _ = known.Value.Has(value.Text) ? value : throw value.Slip(known.Value.Miss(value.Text));
        else if (kind.Contains('|'))
            value.OneOf(kind.Split('|'));
        else if (kind.Split("..") is [var lowest, var highest])
            _ = CheckRange(value, int.Parse(lowest, CultureInfo.InvariantCulture), int.Parse(highest, CultureInfo.InvariantCulture));
        else
            _ = kind switch
            {
                "text" => (object?)value.Text,
                "flag" => value.Flag,
                "whole" or "level" => value.Whole,
                "number" => value.Number,
                "colour" => Color.TryParse(value.Text, out var colour) ? colour : throw value.Slip($"{value.Text} is no colour, such as #F2A65A."),
                "dayOfRound" => CheckRange(value, 0, Read("seed/competitions.json").Need("roundDays").Whole - 1),
                "day" => value.IsText ? DayOf(value) : value.Whole,
                "anything" => value,
                _ => throw new ArgumentException($"forms.json names a kind {kind} that there is not."),
            };
    }

    private static int CheckRange(SourceValue value, int lowest, int highest) =>
        value.Whole is var number && number >= lowest && number <= highest ? number : throw value.Slip($"{number} is not between {lowest} and {highest}.");

    /// <summary>Reads a date such as "05-09". 2027 has no 29 February, so only days that every year has are accepted.</summary>
    private static DateOnly DayOf(SourceValue value) =>
        DateOnly.TryParseExact($"2027-{value.Text}", "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day
            : throw value.Slip($"\"{value.Text}\" is no day of every year, such as \"05-09\", or -13 for the days after Easter Sunday.");

    private static IEnumerable<string> IdsOf(SourceValue quest) => (quest["parts"]?.Items ?? []).SelectMany(IdsOf).Prepend(quest.Need("id").Text);

    private IEnumerable<string> Items() => Things().Select(item => item.Need("id").Text);

    private IEnumerable<SourceValue> Things() => ReadAll("seed/items").SelectMany(file => file.Items).Concat(Seasons("items"));

    private IEnumerable<SourceValue> Seasons(string list) => ReadAll(SeasonsFolder).SelectMany(season => season.Need(list).Items);

    private IEnumerable<SourceValue> ReadAll(string folder) => ContentFile.ReadAll(contentFolder, folder, ".json").Select(SourceValue.Parse);

    private IEnumerable<string> NamesOf(string folder, string extension) =>
        ContentFile.ReadAll(contentFolder, folder, extension).Select(file => file.Key);

    private SourceValue Read(string path) => SourceValue.Parse(ContentFile.Read(contentFolder, path));
}
