using System.Text;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>
/// Finds words that players must not write to each other. The rules for new players are stricter, because nothing is known about them.
/// </summary>
internal sealed class WordFilter
{
    public const int TrustedFromLevel = 5;

    private const string Folder = "seed/filtered-words";

    /// <summary>Longer texts are hidden completely. No player writes so much at once.</summary>
    private const int LongestText = 5_000;

    private readonly JObject patterns;
    private readonly Dictionary<string, JObject> languages;
    private readonly WordTree always;
    private readonly WordTree alwaysForSafety;
    private readonly WordTree untilTrusted;
    private readonly WordTree innocent;

    /// <summary>For each language, words that are innocent when somebody writes them who speaks it, whatever they mean elsewhere.</summary>
    private readonly Dictionary<string, WordTree> everyday;
    private readonly Regex[] patternsForSafety;
    private readonly Regex[] patternsUntilTrusted;

    public WordFilter(ContentFiles content)
    {
        patterns = content.Json($"{Folder}.json", new JObject());
        languages = content.FilesIn(Folder).ToDictionary(path => Path.GetFileNameWithoutExtension(path), path => content.Json(path, new JObject()));
        var lookalikes = (patterns["lookalikes"] as JObject ?? []).Properties()
            .SelectMany(letter => letter.Value.ToString().Select(sign => (Sign: sign, Letter: letter.Name))).Concat(Accented()).Distinct()
            .GroupBy(pair => pair.Sign).ToDictionary(pairs => pairs.Key, pairs => string.Concat(pairs.Select(pair => pair.Letter)));

        always = Words(languages.Values, "always", lookalikes);
        alwaysForSafety = Words(languages.Values, "alwaysForSafety", lookalikes);
        untilTrusted = Words(languages.Values, "untilTrusted", lookalikes);
        innocent = Words(languages.Values, "innocent", []);
        everyday = languages.ToDictionary(language => language.Key, language => Words([language.Value], "everyday", []));
        patternsForSafety = Patterns("alwaysForSafety");
        patternsUntilTrusted = Patterns("untilTrusted");
    }

    /// <summary>The languages that have a list of bad words, such as "fr". Parents are told so.</summary>
    public static List<string> LanguagesOf(ContentFiles content) => [.. content.FilesIn(Folder).Select(path => Path.GetFileNameWithoutExtension(path)).Order()];

    /// <summary>Finds the words to hide, in the order of the text and without overlaps, and replaces each of their characters by "#".</summary>
    /// <param name="text">The text. If it is too long, all of it is hidden.</param>
    /// <param name="isTrusted">Whether the author may write more than new players.</param>
    /// <param name="language">The author's language, such as "fr", whose everyday words pass.</param>
    public CheckedText Check(string text, bool isTrusted, string language = "")
    {
        var (words, risk) = (new List<FilteredWord>(), Risk.None);
        foreach (var (word, riskOfWord) in Find(text, isTrusted, language).OrderBy(found => found.Word.Start))
        {
            risk = riskOfWord > risk ? riskOfWord : risk;
            if (words is [.., var last] && word.Start < last.Start + last.Length)
                words[^1] = last with { Length = Math.Max(last.Length, word.Start + word.Length - last.Start) };
            else
                words.Add(word);
        }

        var shown = text.ToCharArray();
        words.ForEach(word => shown.AsSpan(word.Start, word.Length).Fill('#'));
        return new CheckedText(text, new string(shown), [.. words], risk);
    }

    private IEnumerable<(FilteredWord Word, Risk Risk)> Find(string text, bool isTrusted, string language)
    {
        if (text.Length > LongestText)
            return [(new FilteredWord(0, text.Length), Risk.BadWords)];

        var read = ReadText.Of(text);
        return read.WithSpacedWordsJoined().Prepend(read).SelectMany(one => FindWords(one, isTrusted, language)).Concat(FindPatterns(read, isTrusted));
    }

    private IEnumerable<(FilteredWord Word, Risk Risk)> FindWords(ReadText read, bool isTrusted, string language)
    {
        var runs = new TextRuns(read.Text);
        var harmless = innocent.Find(runs).ToArray();
        var ownWords = everyday.GetValueOrDefault(language)?.Find(runs).ToArray() ?? [];
        List<(FilteredWord Word, Risk Risk)> found = [.. In(always, Risk.BadWords), .. In(alwaysForSafety, Risk.Safety), .. isTrusted ? [] : In(untilTrusted, Risk.Safety)];
        return runs.IsGivenUp ? [(read.PlaceOf(..read.Text.Length), Risk.BadWords)] : found;

        IEnumerable<(FilteredWord Word, Risk Risk)> In(WordTree words, Risk risk) =>
            Outside(ownWords, Outside(harmless, words.Find(runs))).Select(word => (read.PlaceOf(word), risk));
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

    private IEnumerable<(FilteredWord Word, Risk Risk)> FindPatterns(ReadText read, bool isTrusted) => patternsForSafety.Concat(isTrusted ? [] : patternsUntilTrusted)
        .SelectMany(pattern => pattern.Matches(read.Text))
        .Select(match => (read.PlaceOf(match.Index..(match.Index + match.Length)), Risk.Safety));

    private static IEnumerable<string> Entries(JObject lists, string list) => (lists[list] as JContainer)?.Descendants().OfType<JValue>().Select(entry => entry.ToString()) ?? [];

    private static WordTree Words(IEnumerable<JObject> languages, string list, Dictionary<char, string> lookalikes)
    {
        var words = new WordTree(lookalikes);
        foreach (var entry in languages.SelectMany(language => Entries(language, list)).SelectMany(WithEachChoice))
            words.Add(string.Join(' ', entry.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
        return words;
    }

    /// <summary>
    /// Letters with an accent also count as those without. The vowels of the game's own languages do not: there they make another word.
    /// </summary>
    private static IEnumerable<(char Sign, string Letter)> Accented() =>
        from sign in Enumerable.Range('\u00C0', '\u1F00' - '\u00C0').Select(code => (char)code)
        let letter = sign.ToString().Normalize(NormalizationForm.FormD)[0]
        where letter != sign && char.IsAsciiLetterLower(letter) && !"äöå".Contains(sign)
        select (sign, letter.ToString());

    private Regex[] Patterns(string list) => [.. Entries(patterns, list).Select(pattern => new Regex(pattern, RegexOptions.CultureInvariant))];

    /// <summary>Lists all variants of an entry: "(a|b) c" stands for "a c" and "b c".</summary>
    private static IEnumerable<string> WithEachChoice(string entry)
    {
        var (start, end) = (entry.IndexOf('('), entry.IndexOf(')'));
        return start < 0 ? [entry] : entry[(start + 1)..end].Split('|').SelectMany(choice => WithEachChoice(entry[..start] + choice + entry[(end + 1)..]));
    }
}
