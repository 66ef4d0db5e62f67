using Newtonsoft.Json;

namespace Zephra.Core;

/// <summary>Replaces typed codes such as ":)" by emojis. A code must stand between blanks.</summary>
public sealed class EmojiSymbolTranslator
{
    private const string EmojiSymbolPath = "EmojiSymbol";

    private static readonly StaticState<EmojiSymbolTranslator> Current = new(() => new EmojiSymbolTranslator());

    private readonly List<EmojiData> emojis = LoadEmojis();
    private readonly Dictionary<string, string> emojiByCode = [];

    private EmojiSymbolTranslator()
    {
        foreach (var emoji in emojis)
        {
            foreach (var code in emoji.Emoticons)
                emojiByCode.TryAdd(code, emoji.Emoji);
        }
    }

    public static EmojiSymbolTranslator Instance => Current.Value;

    /// <summary>Returns the emoji for a code, or an empty text if the code is unknown.</summary>
    public string TranslateEmoji(string text) => emojiByCode.GetValueOrDefault(text, "");

    /// <summary>Replaces every word that is a code. Line breaks get a blank in front of them.</summary>
    public string TranslateEmojiFromSentence(string text) =>
        string.Join(' ', text.Replace("\n", " \n").Split(' ').Select(word => emojiByCode.GetValueOrDefault(word, word)));

    /// <summary>Replaces the last word if it is a code. Unless <paramref name="checkLastWord"/> is set, a blank must follow the word.</summary>
    public string CheckTextForSmile(string baseString, bool checkLastWord)
    {
        if (string.IsNullOrEmpty(baseString) || (!checkLastWord && baseString[^1] != ' '))
            return baseString;

        var end = checkLastWord ? baseString.Length : baseString.Length - 1;
        var start = baseString.AsSpan(0, end).LastIndexOf(' ') + 1;
        return emojiByCode.TryGetValue(baseString[start..end], out var emoji)
            ? baseString[..start] + emoji + baseString[end..]
            : baseString;
    }

    /// <summary>Whether a text consists of a single emoji.</summary>
    public bool HasSingleEmoji(string? baseString) =>
        !string.IsNullOrEmpty(baseString) && !baseString.Contains(' ') && emojis.Exists(emoji => emoji.Emoji.Contains(baseString, StringComparison.Ordinal));

    /// <summary>Loads the table of emojis. If it cannot be read, nothing is translated.</summary>
    private static List<EmojiData> LoadEmojis()
    {
        try
        {
            return JsonConvert.DeserializeObject<List<EmojiData>>(App.Resources.Find<string>(EmojiSymbolPath) ?? "") ?? [];
        }
        catch (JsonException e)
        {
            Log.Exception(e, $"{EmojiSymbolPath} cannot be read");
            return [];
        }
    }
}
