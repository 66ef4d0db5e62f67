using ContentFormat;
using Engine;
using Newtonsoft.Json.Linq;

namespace Gallery.Offline;

/// <summary>Gives the readable texts of the content folder in the form in which the game fetches them.</summary>
internal static class ContentTexts
{
    private const string Fallback = "en_us";

    /// <param name="key">Section and language, as in "vyx_2_de_de".</param>
    public static TextAsset? Find(string key)
    {
        if (key.Length <= Fallback.Length + 1 || Read(key[^Fallback.Length..]) is not { } texts || Read(Fallback)![key[..^(Fallback.Length + 1)]] is not JObject english)
            return null;

        var own = texts[key[..^(Fallback.Length + 1)]];
        return new TextAsset(LanguageFile.Write(english.Properties().Select(text => KeyValuePair.Create(text.Name, (string)(own?[text.Name] ?? text.Value)!))), key);
    }

    private static JObject? Read(string language) => App.Resources.Find<string>($"texts/{language}.json") is { } json ? JObject.Parse(json) : null;
}
