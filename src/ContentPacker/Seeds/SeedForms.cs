using System.Globalization;
using ContentPacker.Seasons;
using Engine;
using Newtonsoft.Json.Linq;
using Vyx2.Rewards;

namespace ContentPacker.Seeds;

/// <summary>
/// Refuses mistakes in the seed when the content is built, and collects the names that it defines. The file forms.json beside this class describes
/// what each seed file may contain.
/// </summary>
internal sealed class SeedForms
{
    private const string Folder = "seed";
    private const string Others = "*";
    private const string New = "new ";
    private const string Quests = Folder + "/quests.json";
    private const string Items = Folder + "/items/";
    private const string Seasons = Folder + "/seasons/";
    private const string Badges = "config/Rewards/AchievementModelsProvider.json";

    private readonly string contentFolder;
    private readonly ContentNames names;
    private readonly JObject files;
    private readonly JObject shapes;
    private readonly List<(string Kind, string Name, SourceValue Place)> mentioned = [];

    public SeedForms(string contentFolder, ContentNames names)
    {
        (this.contentFolder, this.names) = (contentFolder, names);
        using var stream = new StreamReader(typeof(SeedForms).Assembly.GetManifestResourceStream("forms.json")!);
        var forms = JObject.Parse(stream.ReadToEnd());
        (files, shapes) = ((JObject)forms["files"]!, (JObject)forms["shapes"]!);
    }

    /// <param name="changed">A file that takes the place of the one at its path. It is checked first.</param>
    public void Check(ContentFile? changed = null)
    {
        var seed = ContentFile.ReadAll(contentFolder, Folder, ".json").Where(file => file.Path != changed?.Path).Prepend(changed).OfType<ContentFile>()
            .ToDictionary(file => file.Path, SourceValue.Parse);
        DefineBadges(SourceValue.Parse(ContentFile.Read(contentFolder, Badges)).Need("fields").Need("achievementModels"));
        foreach (var (path, value) in seed)
        {
            if (FormOf(path) is { } form)
                Check(value, form);
        }

        foreach (var (path, season) in seed.Where(file => file.Key.StartsWith(Seasons, StringComparison.Ordinal)))
            mentioned.AddRange(new TalkTexts(Path.GetFileNameWithoutExtension(path), season).All.Select(needed => ("text", needed.Text, needed.Place)));

        // A name may be mentioned before it is defined.
        foreach (var (kind, name, place) in mentioned)
            names[kind].Need(name, place);
        CheckQuests(seed);
        DefineNews(seed);
    }

    /// <summary>A file without a form only has to be valid JSON.</summary>
    private JToken? FormOf(string path) =>
        files[path[(Folder.Length + 1)..]] ?? files[$"{path[..path.LastIndexOf('/')][Folder.Length..].TrimStart('/')}/{Others}"];

    /// <summary>A badge needs an entry in the settings as well as a key in the code.</summary>
    private void DefineBadges(SourceValue badges)
    {
        var keys = Enum.GetNames<AchievementKey>();
        foreach (var (name, badge) in badges.Entries)
            names.Define("badge", keys.Contains(name) ? name : throw badge.Slip($"{nameof(AchievementKey)}.cs has no {name}."), badge);
        foreach (var key in keys)
            badges.Need(key);
    }

    private void CheckQuests(Dictionary<string, SourceValue> seed)
    {
        var seasons = seed.Where(file => file.Key.StartsWith(Seasons, StringComparison.Ordinal)).Select(file => file.Value).ToList();
        var items = seed.Where(file => file.Key.StartsWith(Items, StringComparison.Ordinal)).Select(file => file.Value).Concat(seasons.Select(season => season.Need("items")));
        var possible = new PossibleQuests(path => seed.GetValueOrDefault(path) ?? SourceValue.Parse(ContentFile.Read(contentFolder, path)), items.SelectMany(list => list.Items),
            ContentFile.ReadAll(contentFolder, "rooms", ".json").Select(SourceValue.Parse));
        foreach (var (type, quests) in seed[Quests].Entries)
        {
            var isDaily = type.EndsWith("DailyQuest", StringComparison.Ordinal);
            foreach (var quest in quests.Items)
                possible.Check(quest, isDaily);
            if (isDaily)
                DefineGoals(quests);
        }

        foreach (var quest in seasons.SelectMany(season => season.Need("quests").Items))
            possible.Check(quest, isDaily: false);
    }

    /// <summary>The goals of the day are those quests that have no parts.</summary>
    private void DefineGoals(SourceValue quests)
    {
        foreach (var quest in quests.Items)
        {
            if (quest["parts"] is { } parts)
                DefineGoals(parts);
            else
                names.Define("goal", quest.Need("id").Text, quest.Need("id"));
        }
    }

    private void DefineNews(Dictionary<string, SourceValue> seed)
    {
        foreach (var festival in seed["seed/festivals.json"].Items.Where(festival => festival["news"] is not null))
            names.Define("festival in the news", festival.Need("id").Text, festival.Need("id"));
        foreach (var (path, season) in seed.Where(file => file.Key.StartsWith(Seasons, StringComparison.Ordinal)))
        {
            if (season["news"] is { } news)
                names.Define("season in the news", Path.GetFileNameWithoutExtension(path), news);
        }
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
    /// Checks the members of an object. In the form, "?" ends the name of an optional member; "*" stands for any other member. "*room" stands for
    /// members named as rooms, and "*new tag" for members whose names become tags.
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
            if (!forms.TryGetValue(name, out var form) && others!.Name != Others)
                Note(others.Name[Others.Length..], name, entry);
            Check(entry, form ?? others!.Value);
        }
    }

    private SourceValue Note(string kind, string name, SourceValue place)
    {
        if (kind.StartsWith(New, StringComparison.Ordinal))
            names.Define(kind[New.Length..], name, place);
        else
            mentioned.Add((kind, name, place));
        return place;
    }

    /// <summary>
    /// Checks a single value. Its kind is the name of a shape, a kind of value or a kind of name, a choice such as "A|B|C", or a range of whole
    /// numbers such as "1..3". "new item" defines the name of an item. With "+" at the end, the value may also be a list of such values.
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
        else if (kind.Contains('|'))
            value.OneOf(kind.Split('|'));
        else if (kind.Split("..") is [var lowest, var highest])
            _ = CheckRange(value, int.Parse(lowest, CultureInfo.InvariantCulture), int.Parse(highest, CultureInfo.InvariantCulture));
        else
            _ = kind switch
            {
                "text" => (object?)value.Text,
                "flag" => value.Flag,
                "whole" => value.Whole,
                "level" when !value.IsText => value.Whole,
                "number" => value.Number,
                "colour" => Color.TryParse(value.Text, out var colour) ? colour : throw value.Slip($"{value.Text} is no colour, such as #F2A65A."),
                "dayOfRound" => CheckRange(value, 0, SourceValue.Parse(ContentFile.Read(contentFolder, "seed/competitions.json")).Need("roundDays").Whole - 1),
                "day" => value.IsText ? DayOf(value) : value.Whole,
                "anything" => value,
                _ => Note(kind, value.Text, value),
            };
    }

    private static int CheckRange(SourceValue value, int lowest, int highest) =>
        value.Whole is var number && number >= lowest && number <= highest ? number : throw value.Slip($"{number} is not between {lowest} and {highest}.");

    /// <summary>Reads a date such as "05-09". 2027 has no 29 February, so only days that every year has are accepted.</summary>
    private static DateOnly DayOf(SourceValue value) =>
        DateOnly.TryParseExact($"2027-{value.Text}", "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)
            ? day
            : throw value.Slip($"\"{value.Text}\" is no day of every year, such as \"05-09\", or -13 for the days after Easter Sunday.");
}
