using System.Numerics;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace ContentPacker;

/// <summary>A value in a hand-written JSON file. If it is read as the wrong type, the build fails and names its place in the file.</summary>
internal sealed class SourceValue
{
    private readonly JToken token;
    private readonly string file;
    private readonly int firstLine;
    private readonly Func<string, SourceValue>? fill;

    private SourceValue(JToken token, string file, int firstLine, Func<string, SourceValue>? fill)
    {
        this.token = token;
        this.file = file;
        this.firstLine = firstLine;
        this.fill = fill;
    }

    public bool IsText => token.Type == JTokenType.String;

    public bool IsList => token is JArray;

    public string Text => token.Type == JTokenType.String ? (string)token! : throw Slip("A text belongs here.");

    public bool Flag => token.Type == JTokenType.Boolean ? (bool)token : throw Slip("true or false belongs here.");

    public int Whole => token is JValue { Value: long and >= int.MinValue and <= int.MaxValue } ? (int)token : throw Slip("A whole number belongs here.");

    public float Number => token.Type is JTokenType.Integer or JTokenType.Float && float.IsFinite((float)token) ? (float)token : throw Slip("A number belongs here.");

    public Vector2 Pair => new(Numbers(2));

    public Vector3 Triple => new(Numbers(3));

    public IReadOnlyList<SourceValue> Items => token is JArray list ? [.. list.Select(Child)] : throw Slip("A list belongs here.");

    public IReadOnlyList<(string Name, SourceValue Value)> Entries => [.. Map.Properties().Select(entry => (entry.Name, Child(entry.Value)))];

    /// <summary>The names of all "$name" placeholders inside the value, which a room has to fill.</summary>
    public IEnumerable<string> Blanks => (token as JContainer)?.Descendants().Select(BlankOf).OfType<string>() ?? [];

    /// <summary>Every text inside the value, with the name of the member that holds it.</summary>
    public IEnumerable<(string Member, SourceValue Text)> Texts =>
        from text in (token as JContainer)?.Descendants() ?? []
        where text.Type == JTokenType.String
        select (text.Ancestors().OfType<JProperty>().FirstOrDefault()?.Name ?? "", Child(text));

    /// <summary>Every object inside the value.</summary>
    public IEnumerable<SourceValue> Maps => (token as JContainer)?.Descendants().OfType<JObject>().Select(Child) ?? [];

    /// <summary>The file and line, written as in error messages.</summary>
    public string Place => $"{file}({Line})";

    private int Line => firstLine + ((IJsonLineInfo)token).LineNumber - 1;

    private JObject Map => token as JObject ?? throw Slip("Braces belong here.");

    public SourceValue? this[string name] => Map[name] is { } value ? Child(value) : null;

    public static SourceValue Parse(ContentFile file) => Parse(Encoding.UTF8.GetString(file.Bytes).TrimStart('\uFEFF'), file.Source, 1);

    public static SourceValue Parse(string json, string file, int firstLine)
    {
        try
        {
            var settings = new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error };
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
            var root = JToken.Load(reader, settings);

            // Fails if anything follows the value.
            reader.Read();
            if (Gap(root) is { } gap)
                throw new SourceValue(gap, file, firstLine, null).Slip("There is a comma too many.");
            return new SourceValue(root, file, firstLine, null);
        }
        catch (JsonReaderException problem)
        {
            throw new ContentException(file, ContentException.InPlainWords(problem.Message.Split(", line ")[0]), firstLine + Math.Max(0, problem.LineNumber - 1));
        }
    }

    /// <summary>The same value with each "$name" placeholder replaced by what the function returns for its name.</summary>
    public SourceValue FilledBy(Func<string, SourceValue> values) => new(token, file, firstLine, values);

    public SourceValue Need(string name) => this[name] ?? throw Slip($"\"{name}\" is missing.");

    /// <summary>Refuses entries with any other name, since they are probably misspelt.</summary>
    public SourceValue Only(params IEnumerable<string> names)
    {
        if (Map.Properties().FirstOrDefault(entry => !names.Contains(entry.Name)) is { } unknown)
            throw new SourceValue(unknown, file, firstLine, null).Slip($"There is no \"{unknown.Name}\" here, only {string.Join(", ", names)}.");
        return this;
    }

    public string OneOf(params IEnumerable<string> names) =>
        names.Contains(Text) ? Text : throw Slip($"\"{Text}\" is none of {string.Join(", ", names)}.");

    public float[] Numbers(int count) =>
        token is JArray list && list.Count == count ? [.. Items.Select(item => item.Number)] : throw Slip($"A list of {count} numbers belongs here.");

    /// <summary>Converts the value to plain JSON, with its placeholders filled.</summary>
    public JToken ToJson() => token switch
    {
        JObject => new JObject(Entries.Select(entry => new JProperty(entry.Name, entry.Value.ToJson()))),
        JArray => new JArray(Items.Select(item => item.ToJson())),
        _ => token.DeepClone(),
    };

    public ContentException Slip(string message) =>
        new(file, token.Path.Length > 0 ? $"{token.Path}: {message}" : message, Line);

    /// <summary>The reader takes the nothing between two commas for a value.</summary>
    private static JToken? Gap(JToken root) => (root as JContainer)?.Descendants().FirstOrDefault(token => token.Type == JTokenType.Undefined);

    private static string? BlankOf(JToken token) => token is JValue { Value: string and ['$', .. var name] } ? name : null;

    private SourceValue Child(JToken child) => fill is not null && BlankOf(child) is { } name ? fill(name) : new SourceValue(child, file, firstLine, fill);
}
