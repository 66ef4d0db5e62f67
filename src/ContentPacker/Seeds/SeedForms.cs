using System.Globalization;
using Engine;
using Newtonsoft.Json.Linq;

namespace ContentPacker.Seeds;

/// <summary>
/// Refuses what does not belong into a file of the seed, and collects the names that the files define. The file forms.json beside this class
/// describes what each of them may contain.
/// </summary>
internal sealed class SeedForms
{
    private const string Others = "*";
    private const string New = "new ";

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

    /// <summary>Checks a file. In folders that forms.json does not describe, it only has to be valid JSON.</summary>
    /// <param name="path">Its path below the seed.</param>
    /// <param name="value">What it says.</param>
    public void Check(string path, SourceValue value)
    {
        if ((files[path] ?? files[$"{Path.GetDirectoryName(path)}/{Others}"]) is { } form)
            Check(value, form);
        else if (!path.Contains('/'))
            throw value.Slip("Nothing reads this file. Things that players can own belong into seed/items.");
    }

    /// <summary>Checks the names that the files have mentioned. All files must have been checked before, because a name may be defined later.</summary>
    public void CheckNames()
    {
        foreach (var (kind, name, place) in mentioned)
            names[kind].Need(name, place);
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
                "amount" => value.Whole > 0 ? value.Whole : throw value.Slip($"{value.Whole} is not above 0."),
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
