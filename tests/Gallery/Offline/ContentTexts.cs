using ContentFormat;
using Engine;

namespace Gallery.Offline;

/// <summary>Gives the readable texts of the content folder in the form in which the game fetches them.</summary>
internal static class ContentTexts
{
    private const string Fallback = "en_us";

    /// <param name="key">Section and language, as in "vyx_2_de_de".</param>
    public static TextAsset? Find(string key)
    {
        var folder = App.Runtime.Options.ContentFolder;
        if (key.Length <= Fallback.Length + 1 || !Languages.All.Contains(key[^Fallback.Length..]))
            return null;

        var section = key[..^(Fallback.Length + 1)];
        var (english, own) = (TextSources.Read(folder, Fallback, section), TextSources.Read(folder, key[^Fallback.Length..], section));
        return english.Count == 0
            ? null
            : new TextAsset(LanguageFile.Write(english.Select(text => KeyValuePair.Create(text.Key, own.GetValueOrDefault(text.Key, text.Value)))), key);
    }
}
