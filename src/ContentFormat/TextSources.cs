using System.Text.Json;

namespace ContentFormat;

/// <summary>Finds and reads the texts of a content folder. Each wing or feature has a folder there with one file for each language.</summary>
public static class TextSources
{
    public const string Folder = "texts";
    public const string OnDemandFolder = Folder + "/on-demand";

    /// <summary>Paths of a language's files below the content folder, in the same order on every machine.</summary>
    public static IEnumerable<string> Files(string contentFolder, string language) =>
        Directory.EnumerateFiles(Path.Combine(contentFolder, Folder), language + ".json", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(contentFolder, file).Replace('\\', '/'))
            .Where(file => !file.StartsWith(OnDemandFolder, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal);

    /// <summary>Reads all texts of a language, or only those of one section.</summary>
    public static Dictionary<string, string> Read(string contentFolder, string language, string? section = null) =>
        Files(contentFolder, language)
            .SelectMany(file => JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(File.ReadAllBytes(Path.Combine(contentFolder, file)))!)
            .Where(own => section is null || own.Key == section)
            .SelectMany(own => own.Value)
            .DistinctBy(text => text.Key)
            .ToDictionary();
}
