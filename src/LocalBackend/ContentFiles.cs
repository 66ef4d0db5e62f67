using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend;

/// <summary>Reads files of the content pack. Paths that lead out of its folder are refused.</summary>
internal sealed class ContentFiles(string folder)
{
    private readonly string root = Path.GetFullPath(folder) + Path.DirectorySeparatorChar;

    public string? Find(string relativePath)
    {
        if (relativePath.Contains('\0'))
            return null;

        var path = Path.GetFullPath(Path.Combine(root, relativePath));
        return path.StartsWith(root, StringComparison.Ordinal) && File.Exists(path) ? path : null;
    }

    /// <summary>The entries of all JSON lists in a folder, with the files in alphabetical order.</summary>
    public IEnumerable<JObject> Entries(string folder) => FilesIn(folder).SelectMany(path => Json(path, new JArray()).Cast<JObject>());

    /// <summary>The files of all seasons, each with its name.</summary>
    public IEnumerable<(string Name, JObject Seed)> Seasons() => FilesIn("seed/seasons").Select(path => (Path.GetFileNameWithoutExtension(path), Json(path, new JObject())));

    /// <summary>Reads a JSON file; returns the fallback if the content pack has no file of that name.</summary>
    public T Json<T>(string relativePath, T fallback) where T : JToken
    {
        if (Find(relativePath) is not { } path)
            return fallback;

        using var reader = new JsonTextReader(File.OpenText(path)) { DateParseHandling = DateParseHandling.None };
        try
        {
            return JToken.ReadFrom(reader) as T ?? throw new InvalidDataException($"{relativePath} does not hold a {typeof(T).Name}.");
        }
        catch (JsonReaderException slip)
        {
            throw new InvalidDataException($"{relativePath}, line {slip.LineNumber}: {slip.Message}", slip);
        }
    }

    /// <summary>The paths of the JSON files in a folder, in alphabetical order.</summary>
    public IEnumerable<string> FilesIn(string folder) => Directory.Exists(root + folder)
        ? Directory.GetFiles(root + folder, "*.json").Order(StringComparer.Ordinal).Select(path => Path.GetRelativePath(root, path))
        : [];
}
