using System.Text.RegularExpressions;
using LocalBackend.Core;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Decides which player names are allowed and free, and suggests new ones.</summary>
/// <param name="content">The content with the words of names.</param>
/// <param name="filter">The word filter.</param>
/// <param name="isForGroup">Whether a new name has to differ from those in all countries. Equal names from before stay.</param>
internal sealed partial class NameRules(ContentFiles content, WordFilter filter, bool isForGroup)
{
    private const int MinimumLength = 4;
    private const int MaximumLength = 25;
    private const int MaximumDigits = 4;

    /// <summary>Names with more words could be sentences, which would let players talk who may not write to others.</summary>
    private const int MaximumWords = 3;

    private readonly string[] refused = Words(content, "refused");
    private readonly string[] refusedAsWord = Words(content, "refusedAsWord");

    public bool Allows(string name) =>
        name.Length is >= MinimumLength and <= MaximumLength
        && name.Trim() == name
        && !name.Contains("  ")
        && name.All(letter => char.IsLetterOrDigit(letter) || letter is ' ' or '-' or '_')
        && OneScript().IsMatch(name)
        && name.Count(char.IsDigit) <= MaximumDigits
        && !refused.Any(word => name.Contains(word, StringComparison.OrdinalIgnoreCase))
        && WithGaps(name) is var words
        && words.Split(' ').Count(word => word.Length > 1) <= MaximumWords
        && !words.Split(' ').Any(word => refusedAsWord.Contains(word.TrimEnd([.. "0123456789"]), StringComparer.OrdinalIgnoreCase))
        && IsClean(name)
        && IsClean(words);

    /// <param name="db">The database with the existing names.</param>
    /// <param name="region">The player's country.</param>
    /// <param name="name">The wanted name. It must neither be another player's name nor look like it.</param>
    /// <param name="ownLoginId">Login of the player who wants the name. The player's present name counts as free.</param>
    public bool IsFree(Transaction db, string region, string name, string ownLoginId = "") => isForGroup
        ? db.Number($"""
            select count(*) from logins
            where (substr(spelled, instr(spelled, '|') + 1) = spelled({name}) or substr(look, instr(look, '|') + 1) = look_of({name})) and id <> {ownLoginId}
            """) == 0
        : IsFreeIn(db, region, name, ownLoginId);

    /// <summary>Whether no player of a country has the name or one that looks like it.</summary>
    public static bool IsFreeIn(Transaction db, string region, string name, string ownLoginId = "")
    {
        var wanted = Logins.FullName(region, name);
        return db.Number($"select count(*) from logins where (spelled = spelled({wanted}) or look = look_of({wanted})) and id <> {ownLoginId}") == 0;
    }

    /// <summary>Suggests a free name. Its parts are joined without anything between them.</summary>
    public string[] Suggest(Transaction db, string region)
    {
        while (true)
        {
            string[] parts = [Any("beginnings"), Any("endings"), Random.Shared.Next(10, 1000).ToString()];
            if (IsFree(db, region, string.Concat(parts)))
                return parts;
        }

        string Any(string kind) => Words(content, kind, region) is var words ? words[Random.Shared.Next(words.Length)] : "";
    }

    /// <summary>A new guest chooses his country freely, so no language makes a word innocent that means harm in another.</summary>
    private bool IsClean(string name) => !filter.Check(name, isTrusted: false).IsFiltered;

    private static string WithGaps(string name) => GapBetweenWords().Replace(name, " ");

    /// <summary>Finds the gaps between the words of a name that contains no blanks, such as "SunnyOtter" and "sunny_otter".</summary>
    [GeneratedRegex(@"[-_]|(?<=\p{Ll})(?=\p{Lu})")]
    private static partial Regex GapBetweenWords();

    /// <summary>
    /// Matches names in one script: Latin, Greek or Cyrillic, which the game can draw. Digits,
    /// blanks, hyphens and underscores are allowed in each.
    /// </summary>
    [GeneratedRegex(@"^(?:[A-Za-z\u00C0-\u01BF\u01C4-\u024F\u1E00-\u1EFF0-9 _-]*|[\u0386-\u03FF\u1F00-\u1FFF0-9 _-]*|[\u0400-\u052F0-9 _-]*)\z")]
    private static partial Regex OneScript();

    /// <summary>Words of one kind from the file of names, in the region's own language if the file has them.</summary>
    private static string[] Words(ContentFiles content, string kind, string region = "")
    {
        var names = content.Json("seed/names.json", new JObject());
        return ((names[region] as JObject ?? names)[kind] ?? names[kind])?.Values<string>().OfType<string>().ToArray() is { Length: > 0 } words ? words : ["Player"];
    }
}
