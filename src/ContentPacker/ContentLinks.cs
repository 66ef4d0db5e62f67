using System.Text;
using System.Text.Json;
using System.Text.RegularExpressions;
using ContentFormat;

namespace ContentPacker;

/// <summary>
/// Refuses unreadable JSON files, and references to an asset, picture or style that does not exist. In the game, these things would just be missing.
/// </summary>
internal sealed partial class ContentLinks
{
    private static readonly JsonReaderOptions Form = new() { CommentHandling = JsonCommentHandling.Skip };

    private readonly HashSet<string> paths;
    private readonly HashSet<string> folders;
    private readonly KnownNames files;
    private readonly KnownNames pictures;
    private readonly KnownNames styles;

    public ContentLinks(IReadOnlyList<ContentFile> assets)
    {
        var plain = assets.Select(asset => Wings.Without(asset.Path)).Concat(assets.Select(asset => asset.Path)).ToList();
        files = new KnownNames("file", plain.Select(path => path.Split('.')[0]));
        paths = plain.SelectMany(path => FoldersOf(path).Append(path).Append(path.Split('.')[0])).ToHashSet();
        folders = [.. plain.Select(path => path.Split('/')[0])];
        pictures = new KnownNames("picture", assets.Where(asset => asset.Ending is ".svg" or ".png" or ".jpg").SelectMany(asset => (string[])[asset.Key, asset.Path[(asset.Path.IndexOf('/') + 1)..^asset.Ending.Length]]));
        styles = new KnownNames("style", assets.Where(asset => asset.Path.StartsWith("styles/", StringComparison.Ordinal)).SelectMany(asset => IdsIn(asset).Append(asset.Key)));
    }

    public void Check(ContentFile file)
    {
        if (!file.Path.EndsWith(".json", StringComparison.Ordinal))
            return;

        var reader = new Utf8JsonReader(file.Bytes.AsSpan().TrimStart(Encoding.UTF8.Preamble), Form);
        try
        {
            var (member, around) = ("", new Stack<string>());
            while (reader.Read())
            {
                switch (reader.TokenType)
                {
                    case JsonTokenType.PropertyName:
                        member = reader.GetString()!;
                        break;
                    case JsonTokenType.StartObject or JsonTokenType.StartArray:
                        around.Push(member);
                        break;
                    case JsonTokenType.EndObject or JsonTokenType.EndArray:
                        member = around.Pop();
                        break;
                    case JsonTokenType.String when Slip(file, member, reader.GetString()!) is { } slip:
                        throw new ContentException(file.Path, $"{member}: {slip}", file.Bytes.AsSpan(0, (int)reader.TokenStartIndex).Count((byte)'\n') + 1);
                }
            }
        }
        catch (JsonException problem)
        {
            throw new ContentException(file.Path, problem.Message, (problem.LineNumber ?? 0) + 1);
        }
    }

    private string? Slip(ContentFile file, string member, string value) => member switch
    {
        "style" when !file.Path.StartsWith("layouts/", StringComparison.Ordinal) => null,
        "style" or "styleId" or "bg_style" or "fill_style" => value.Length == 0 || styles.Has(value) ? null : styles.Miss(value),
        "textureKey" or "asset-key" => value.Length == 0 || pictures.Has(value) ? null : pictures.Miss(value),
        _ => AssetPath().IsMatch(value) && folders.Contains(value.Split('/')[0]) && !paths.Contains(value) ? files.Miss(value) : null,
    };

    private static IEnumerable<string> FoldersOf(string path)
    {
        for (var end = path.LastIndexOf('/'); end > 0; end = path.LastIndexOf('/', end - 1))
            yield return path[..end];
    }

    /// <summary>Ids inside a style's file, by which code refers to it.</summary>
    private static IEnumerable<string> IdsIn(ContentFile style) => StyleId().Matches(Encoding.UTF8.GetString(style.Bytes)).Select(match => match.Groups[1].Value);

    [GeneratedRegex(@"^[a-z_]+/[\w/. ()-]+$")]
    private static partial Regex AssetPath();

    [GeneratedRegex("""
        "[iI]d"\s*:\s*"([^"]+)"
        """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex StyleId();
}
