using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Finds words that players must not write to each other. The rules for new players are stricter, because nothing is known about them.
/// </summary>
internal sealed class WordFilter
{
    public const int TrustedFromLevel = 5;

    /// <summary>Longer texts are hidden completely. No player writes so much at once.</summary>
    private const int LongestText = 5_000;

    private readonly JObject lists;
    private readonly WordTree always;
    private readonly WordTree untilTrusted;
    private readonly WordTree innocent;
    private readonly Regex[] patterns;
    private readonly Regex[] patternsUntilTrusted;

    public WordFilter(ContentFiles content)
    {
        lists = content.Json("seed/filtered-words.json", new JObject());
        var lookalikes = (lists["lookalikes"] as JObject ?? []).Properties()
            .SelectMany(letter => letter.Value.ToString().Select(sign => (Sign: sign, Letter: letter.Name)))
            .GroupBy(pair => pair.Sign).ToDictionary(pairs => pairs.Key, pairs => string.Concat(pairs.Select(pair => pair.Letter)));

        always = Words("always", lookalikes);
        untilTrusted = Words("untilTrusted", lookalikes);
        innocent = Words("innocent", new Dictionary<char, string>());
        patterns = Patterns("alwaysPatterns");
        patternsUntilTrusted = Patterns("untilTrustedPatterns");
    }

    /// <summary>The words to hide, in the order of the text and without overlaps. A text that is too long is hidden completely.</summary>
    public IReadOnlyList<FilteredWord> Find(string text, bool isTrusted)
    {
        if (text.Length > LongestText)
            return [new FilteredWord(0, text.Length)];

        var read = ReadText.Of(text);
        var found = FindWords(read, isTrusted).Concat(FindPatterns(read, isTrusted));
        if (read.WithSpacedWordsJoined() is { } joined)
            found = found.Concat(FindWords(joined, isTrusted));

        var words = new List<FilteredWord>();
        foreach (var word in found.OrderBy(word => word.Start))
        {
            if (words is [.., var last] && word.Start < last.Start + last.Length)
                words[^1] = last with { Length = Math.Max(last.Length, word.Start + word.Length - last.Start) };
            else
                words.Add(word);
        }

        return words;
    }

    /// <summary>Replaces each hidden character by "#", so that the text keeps its length and the places in it stay valid.</summary>
    public string Clean(string text, bool isTrusted)
    {
        var cleaned = text.ToCharArray();
        foreach (var word in Find(text, isTrusted))
            cleaned.AsSpan(word.Start, word.Length).Fill('#');
        return new string(cleaned);
    }

    private IEnumerable<FilteredWord> FindWords(ReadText read, bool isTrusted)
    {
        var harmless = innocent.Find(read.Text).ToArray();
        return Outside(harmless, always.Find(read.Text)).Concat(isTrusted ? [] : Outside(harmless, untilTrusted.Find(read.Text))).Select(read.PlaceOf);
    }

    /// <summary>The words that do not lie inside a harmless phrase. Both lists are in the order of the text, so one pass is enough.</summary>
    private static IEnumerable<Range> Outside(Range[] phrases, IEnumerable<Range> words)
    {
        var begun = 0;
        foreach (var word in words)
        {
            while (begun < phrases.Length && phrases[begun].Start.Value <= word.Start.Value)
                begun++;
            if (begun == 0 || phrases[begun - 1].End.Value < word.End.Value)
                yield return word;
        }
    }

    private IEnumerable<FilteredWord> FindPatterns(ReadText read, bool isTrusted) => patterns.Concat(isTrusted ? [] : patternsUntilTrusted)
        .SelectMany(pattern => pattern.Matches(read.Text))
        .Select(match => read.PlaceOf(match.Index..(match.Index + match.Length)));

    private IEnumerable<string> Entries(string list) => (lists[list] as JContainer)?.Descendants().OfType<JValue>().Select(entry => entry.ToString()) ?? [];

    private WordTree Words(string list, IReadOnlyDictionary<char, string> lookalikes)
    {
        var words = new WordTree(lookalikes);
        foreach (var entry in Entries(list).SelectMany(WithEachChoice))
            words.Add(string.Join(' ', entry.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        return words;
    }

    private Regex[] Patterns(string list) => [.. Entries(list).Select(pattern => new Regex(pattern, RegexOptions.CultureInvariant))];

    /// <summary>Lists all variants of an entry: "(a|b) c" stands for "a c" and "b c".</summary>
    private static IEnumerable<string> WithEachChoice(string entry)
    {
        var (start, end) = (entry.IndexOf('('), entry.IndexOf(')'));
        return start < 0 ? [entry] : entry[(start + 1)..end].Split('|').SelectMany(choice => WithEachChoice(entry[..start] + choice + entry[(end + 1)..]));
    }
}
