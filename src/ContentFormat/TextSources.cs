using System.Text.Json;

namespace ContentFormat;

/// <summary>The readable texts of a content folder: a file for each language in the folder of each wing or feature.</summary>
public static class TextSources
{
    public const string Folder = "texts";
    public const string OnDemandFolder = Folder + "/on-demand";

    /// <summary>Their paths below the content folder, in an order that does not depend on the machine.</summary>
    public static IEnumerable<string> Files(string contentFolder, string language) =>
        Directory.EnumerateFiles(Path.Combine(contentFolder, Folder), language + ".json", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(contentFolder, file).Replace('\\', '/'))
            .Where(file => !file.StartsWith(OnDemandFolder, StringComparison.Ordinal))
            .Order(StringComparer.Ordinal);

    /// <summary>All texts of a language, of one section where it is named.</summary>
    public static Dictionary<string, string> Read(string contentFolder, string language, string? section = null) =>
        Files(contentFolder, language)
            .SelectMany(file => JsonSerializer.Deserialize<Dictionary<string, Dictionary<string, string>>>(File.ReadAllBytes(Path.Combine(contentFolder, file)))!)
            .Where(own => section is null || own.Key == section)
            .SelectMany(own => own.Value)
            .DistinctBy(text => text.Key)
            .ToDictionary();
}
