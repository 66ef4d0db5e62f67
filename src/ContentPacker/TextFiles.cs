using ContentFormat;

namespace ContentPacker;

/// <summary>Compiles the readable texts; a language that misses a text, or a whole file, shows the English one.</summary>
internal static class TextFiles
{
    public const string Folder = "texts";

    private const string OnDemandFolder = Folder + "/on-demand";

    /// <summary>The files that a language consists of: one for each section of its source.</summary>
    public static IEnumerable<(string Language, string Name, byte[] Bytes)> Compile(string contentFolder)
    {
        var english = ReadSections(contentFolder, Languages.Default);
        foreach (var language in Languages.All)
        {
            var own = ReadSections(contentFolder, language);
            if (own.Keys.Except(english.Keys).FirstOrDefault() is { } unknown)
                throw new ContentException($"{Folder}/{language}.json", $"The English texts have no section \"{unknown}\".");

            foreach (var (section, texts) in english)
            {
                var file = $"{Folder}/{language}.json";
                yield return (language, $"{section}_{language}.bytes", LanguageFile.Write(Complete(file, own.GetValueOrDefault(section), texts)));
            }
        }
    }

    /// <summary>The files that the game fetches when it needs them, by their address on the server for fixed files.</summary>
    public static IEnumerable<(string Path, byte[] Bytes)> CompileOnDemand(string contentFolder)
    {
        var sources = Directory.EnumerateDirectories(Path.Combine(contentFolder, OnDemandFolder)).Select(path => Path.GetFileName(path)!);
        foreach (var source in sources.Order(StringComparer.Ordinal))
        {
            var english = JsonFile.Read<Dictionary<string, string>>(contentFolder, $"{OnDemandFolder}/{source}/{Languages.Default}.json");
            foreach (var language in Languages.All)
            {
                var file = $"{OnDemandFolder}/{source}/{language}.json";
                var own = File.Exists(Path.Combine(contentFolder, file)) ? JsonFile.Read<Dictionary<string, string>>(contentFolder, file) : null;
                yield return ($"{source}/{Languages.ToIso(language)}/localization_data.locale", LanguageFile.Write(Complete(file, own, english)));
            }
        }
    }

    private static Dictionary<string, Dictionary<string, string>> ReadSections(string contentFolder, string language)
    {
        var file = $"{Folder}/{language}.json";
        return File.Exists(Path.Combine(contentFolder, file)) ? JsonFile.Read<Dictionary<string, Dictionary<string, string>>>(contentFolder, file) : [];
    }

    private static IEnumerable<KeyValuePair<string, string>> Complete(string file, Dictionary<string, string>? own, Dictionary<string, string> english)
    {
        if (own?.Keys.Except(english.Keys).FirstOrDefault() is { } unknown)
            throw new ContentException(file, $"The English texts have no \"{unknown}\".");

        return english.Select(text => KeyValuePair.Create(text.Key, own?.GetValueOrDefault(text.Key) ?? text.Value));
    }
}
