/*
 * Turns the JSON texts in the content folder into compiled language files, which it hands to the
 * caller as names and bytes. The English texts decide which keys exist; a translation with any
 * other key ends the work with a ContentException that Slip builds. Compile relies on ReadTexts
 * for its lookup by key, and CompileOnDemand on Complete. Both are iterators, so they read nothing
 * and report no error until the caller enumerates them.
 */
using ContentFormat;

namespace ContentPacker;

/// <summary>Compiles the texts for the game. If a language lacks a text or a whole file, it gets the English one.</summary>
internal static class TextFiles
{
    public const string Folder = TextSources.Folder;

    private const string OnDemandFolder = TextSources.OnDemandFolder;

    /// <summary>Makes one file for each language and section.</summary>
    public static IEnumerable<(string Language, string Name, byte[] Bytes)> Compile(string contentFolder)
    {
        var english = ReadTexts(contentFolder, Languages.Default);
        foreach (var language in Languages.All)
        {
            var own = ReadTexts(contentFolder, language);
            // A key that English lacks gives a null section, so this one test finds both unknown
            // and misplaced keys. If English has "ok" under "menu", a translation with "ok" under
            // "shop" is refused; the lookup below goes by key alone and would put it into the file
            // for "menu".
            if (own.Values.FirstOrDefault(text => english.GetValueOrDefault(text.Key)?.Section != text.Section) is { } unknown)
                throw Slip(contentFolder, unknown.File, unknown.Key, $"The English texts have no \"{unknown.Key}\" in the section \"{unknown.Section}\".");

            foreach (var section in english.Values.GroupBy(text => text.Section))
            {
                // Only an absent key falls back to English; an empty translation stays empty.
                var texts = section.Select(text => KeyValuePair.Create(text.Key, own.GetValueOrDefault(text.Key, text).Words));
                yield return (language, $"{section.Key}_{language}.bytes", LanguageFile.Write(texts));
            }
        }
    }

    /// <summary>Makes the files that the game fetches only when it needs them, each with its path on the server for static files.</summary>
    public static IEnumerable<(string Path, byte[] Bytes)> CompileOnDemand(string contentFolder)
    {
        var sources = Directory.EnumerateDirectories(Path.Combine(contentFolder, OnDemandFolder)).Select(path => Path.GetFileName(path)!);
        // The file system promises no order, so sorting keeps the sequence the same on every
        // machine.
        foreach (var source in sources.Order(StringComparer.Ordinal))
        {
            var english = JsonFile.Read<Dictionary<string, string>>(contentFolder, $"{OnDemandFolder}/{source}/{Languages.Default}.json");
            foreach (var language in Languages.All)
            {
                var file = $"{OnDemandFolder}/{source}/{language}.json";
                var own = File.Exists(Path.Combine(contentFolder, file)) ? JsonFile.Read<Dictionary<string, string>>(contentFolder, file) : null;
                yield return ($"{source}/{Languages.ToIso(language)}/localization_data.locale", LanguageFile.Write(Complete(contentFolder, file, own, english)));
            }
        }
    }

    /// <summary>The keys of all English texts that the game always has.</summary>
    public static IEnumerable<string> KeysIn(string contentFolder) => ReadTexts(contentFolder, Languages.Default).Keys;

    private static Dictionary<string, Text> ReadTexts(string contentFolder, string language)
    {
        var texts = new Dictionary<string, Text>();
        foreach (var text in
            from file in TextSources.Files(contentFolder, language)
            from section in JsonFile.Read<Dictionary<string, Dictionary<string, string>>>(contentFolder, file)
            from text in section.Value
            select new Text(file, section.Key, text.Key, text.Value))
        {
            // A key must be unique across all files and sections of a language, because the
            // callers find texts by key alone.
            if (!texts.TryAdd(text.Key, text))
                throw Slip(contentFolder, text.File, text.Key, $"{texts[text.Key].File} has \"{text.Key}\" too.");
        }

        return texts;
    }

    /// <summary>
    /// The check runs at the call, the returned query only when it is enumerated. If own is null,
    /// the check passes and every text is English.
    /// </summary>
    private static IEnumerable<KeyValuePair<string, string>> Complete(string contentFolder, string file, Dictionary<string, string>? own, Dictionary<string, string> english)
    {
        if (own?.Keys.Except(english.Keys).FirstOrDefault() is { } unknown)
            throw Slip(contentFolder, file, unknown, $"The English texts have no \"{unknown}\".");

        return english.Select(text => KeyValuePair.Create(text.Key, own?.GetValueOrDefault(text.Key) ?? text.Value));
    }

    private static ContentException Slip(string contentFolder, string file, string key, string message)
    {
        // A key first found in quotes on the third line has two lines before it, which gives 3.
        var lines = File.ReadLines(Path.Combine(contentFolder, file));
        return new ContentException(file, message, lines.TakeWhile(line => !line.Contains($"\"{key}\"", StringComparison.Ordinal)).Count() + 1);
    }

    private sealed record Text(string File, string Section, string Key, string Words);
}
