using Newtonsoft.Json;

namespace Zephra.Core;

/// <summary>Puts emojis in the place of typed codes such as ":)". Words end at blanks.</summary>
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

    /// <summary>Gives the emoji that a code stands for, or an empty text.</summary>
    public string TranslateEmoji(string text) => emojiByCode.GetValueOrDefault(text, "");

    /// <summary>Translates every word that is a code. A line break gets a blank before it.</summary>
    public string TranslateEmojiFromSentence(string text) =>
        string.Join(' ', text.Replace("\n", " \n").Split(' ').Select(word => emojiByCode.GetValueOrDefault(word, word)));

    /// <summary>Translates a code when the blank after it has been typed, or at once.</summary>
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

    /// <summary>Whether a text is nothing but one emoji.</summary>
    public bool HasSingleEmoji(string? baseString) =>
        !string.IsNullOrEmpty(baseString) && !baseString.Contains(' ') && emojis.Exists(emoji => emoji.Emoji.Contains(baseString, StringComparison.Ordinal));

    /// <summary>Without a readable table nothing is translated.</summary>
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
