using System.Globalization;
using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Finds what players must not write to each other. New players may write less: they could be anybody.</summary>
internal sealed class WordFilter(ContentFiles content)
{
    public const int TrustedFromLevel = 5;

    /// <summary>Anywhere but between two letters, so that neither a digit nor an underscore hides a word.</summary>
    private const string Edge = @"(?!(?<=\p{L})\p{L})";

    private readonly Regex forTrusted = Words(content, "always");
    private readonly Regex forNew = Words(content, "always", "untilTrusted");

    public IReadOnlyList<FilteredWord> Find(string text, bool isTrusted)
    {
        var (read, places) = AsRead(text);
        return [.. (isTrusted ? forTrusted : forNew).Matches(read).Select(match =>
        {
            var (start, end) = (places[match.Index].Start, places[match.Index + match.Length - 1].End);
            return new FilteredWord(start, end - start);
        })];
    }

    /// <summary>As long as the text was, so that places in it stay the same.</summary>
    public string Clean(string text, bool isTrusted)
    {
        var cleaned = text.ToCharArray();
        foreach (var word in Find(text, isTrusted))
            cleaned.AsSpan(word.Start, word.Length).Fill('#');
        return new string(cleaned);
    }

    /// <summary>
    /// What the eye reads: nothing of invisible signs, one blank for several, and plain letters for wide or ornate ones.
    /// Each character comes with the place in the text that it stands for.
    /// </summary>
    private static (string Read, List<(int Start, int End)> Places) AsRead(string text)
    {
        var (read, places) = (new StringBuilder(), new List<(int, int)>());
        for (int start = 0, end; start < text.Length; start = end)
        {
            end = start + StringInfo.GetNextTextElementLength(text, start);
            var visible = string.Concat(text[start..end].EnumerateRunes().Where(IsVisible));
            foreach (var sign in visible.Normalize(NormalizationForm.FormKC).Select(sign => char.IsWhiteSpace(sign) ? ' ' : sign))
            {
                if (char.GetUnicodeCategory(sign) == UnicodeCategory.NonSpacingMark || (sign == ' ' && read is [.., ' ']))
                    continue;

                read.Append(sign);
                places.Add((start, end));
            }
        }

        return (read.ToString(), places);

        static bool IsVisible(Rune sign) => Rune.GetUnicodeCategory(sign) is not (UnicodeCategory.Format or UnicodeCategory.OtherNotAssigned);
    }

    private static Regex Words(ContentFiles content, params string[] kinds)
    {
        var words = content.Json("seed/filtered-words.json", new JObject());
        var patterns = kinds.SelectMany(kind => words[kind]?.Values<string>() ?? []).ToArray();
        // Without words, what never matches.
        return new Regex(patterns.Length > 0 ? $"{Edge}(?:{string.Join('|', patterns)}){Edge}" : "(?!)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }
}
