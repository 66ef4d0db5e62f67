using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Finds what players must not write to each other. New players may write less: they could be anybody.</summary>
internal sealed class WordFilter(ContentFiles content)
{
    public const int TrustedFromLevel = 5;

    private readonly Regex forTrusted = Words(content, "always");
    private readonly Regex forNew = Words(content, "always", "untilTrusted");

    public IReadOnlyList<Match> Find(string text, bool isTrusted) => (isTrusted ? forTrusted : forNew).Matches(text);

    /// <summary>As long as the text was, so that places in it stay the same.</summary>
    public string Clean(string text, bool isTrusted) => (isTrusted ? forTrusted : forNew).Replace(text, match => new string('#', match.Length));

    private static Regex Words(ContentFiles content, params string[] kinds)
    {
        var words = content.Json("seed/filtered-words.json", new JObject());
        var patterns = kinds.SelectMany(kind => words[kind]?.Values<string>() ?? []).ToArray();
        // Without words, what never matches.
        return new Regex(patterns.Length > 0 ? $@"\b(?:{string.Join('|', patterns)})\b" : "(?!)", RegexOptions.IgnoreCase | RegexOptions.CultureInvariant);
    }
}
