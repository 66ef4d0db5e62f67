using System.Text.Json;
using ContentPacker.Seasons;

namespace ContentPacker.Avatars;

/// <summary>The look of something that players can own, as the backend's seed describes it.</summary>
/// <param name="Borrowed">The drawing that the item shares with others; null if it has a drawing of its own name.</param>
internal sealed record SeedItem(string File, string Id, string Type, string[] Colours, string? Borrowed)
{
    private const string Folder = "seed/items";

    /// <summary>The words that the seed uses for the tags, not their numbers.</summary>
    public string[] Tags { get; init; } = [];

    /// <summary>Whether it is a background that consists only of colours.</summary>
    public bool IsPlain => Type is "Quad" or "Gradient";

    /// <summary>The kind of colour gradient; null for other items.</summary>
    public string? Gradient { get; init; }

    /// <summary>Whether the drawing is repeated over the whole page.</summary>
    public bool IsTiled { get; init; }

    public string DrawingName => Borrowed ?? Id;

    public bool IsWorn => Figure.Layers.Contains(Type.Split(',')[0]);

    public string Fingerprint => $"{Id} {Type} {Borrowed} {string.Join(' ', Colours)}";

    public static List<SeedItem> ReadAll(string contentFolder) =>
    [
        .. from list in AvatarSources.Read(contentFolder, Folder, ".json").Select(file => (File: file, Items: Parse(file)))
               .Concat(AvatarSources.Read(contentFolder, SeasonSource.Folder, ".json").Select(file => (File: file, Items: Parse(file).GetProperty("items"))))
           from item in list.Items.EnumerateArray()
           select new SeedItem(
               list.File.Path,
               Text(item, "id") ?? "",
               Text(item, "type") ?? "",
               item.TryGetProperty("colors", out var colours) ? [.. colours.EnumerateArray().Select(colour => colour.ToString().ToUpperInvariant())] : [],
               Text(item, "drawing"))
           {
               Tags = item.TryGetProperty("tags", out var tags) ? [.. tags.EnumerateArray().Select(tag => tag.ToString())] : [],
               Gradient = item.TryGetProperty("data", out var data) ? Text(data, "GradientType") : null,
               IsTiled = item.TryGetProperty("data", out data) && Text(data, "Tiled") == "true",
           },
    ];

    /// <summary>Checks that type and colours fit the drawing. An item that shares a drawing may have other colours, but as many.</summary>
    public void Check(Drawing drawing)
    {
        var drawn = drawing.Roles.Select(role => role.Colour).ToList();
        if (Borrowed is null ? !Colours.SequenceEqual(drawn) : Colours.Length != drawn.Count)
            throw drawing.Refuse($"The colours are [{string.Join(' ', drawn)}], but {File} gives {Id} [{string.Join(' ', Colours)}].");
        if ((IsWorn || Figure.Layers.Contains(drawing.Layer)) && Type != drawing.Type)
            throw drawing.Refuse($"The type is \"{drawing.Type}\", but {File} gives {Id} \"{Type}\".");
    }

    /// <summary>Finds the place in the seed that names the item's drawing.</summary>
    public SourceValue FindDrawingName(string contentFolder) => SourceValue.Parse(ContentFile.Read(contentFolder, File)).Texts
        .First(entry => entry.Member == (Borrowed is null ? "id" : "drawing") && entry.Text.Text == DrawingName).Text;

    private static string? Text(JsonElement item, string name) => item.TryGetProperty(name, out var value) ? value.ToString() : null;

    private static JsonElement Parse(ContentFile file)
    {
        try
        {
            return JsonDocument.Parse(file.Bytes, new JsonDocumentOptions { CommentHandling = JsonCommentHandling.Skip }).RootElement;
        }
        catch (JsonException problem)
        {
            throw new ContentException(file.Path, problem.Message, (problem.LineNumber ?? 0) + 1);
        }
    }
}
