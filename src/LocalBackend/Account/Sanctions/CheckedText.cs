using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Why words are held back. Clients explain it by these numbers.</summary>
internal enum Risk
{
    None = 0,
    UntilTrusted = 4,
    Always = 6,
}

internal sealed record FilteredWord(int Start, int Length);

/// <summary>A text that has passed the filter.</summary>
/// <param name="Written">For its author's eyes only.</param>
/// <param name="Shown">With signs in place of the words that are held back.</param>
internal sealed record CheckedText(string Written, string Shown, FilteredWord[] Words, Risk Risk)
{
    public bool IsFiltered => Words.Length > 0;

    /// <summary>The marks that clients draw. Only the author learns which words they were.</summary>
    public JObject FilteringInfo(bool forAuthor)
    {
        var info = new JObject { ["filteredParts"] = new JArray(Words.Select(Part)), ["highestRiskLevel"] = (int)Risk };
        if (forAuthor)
            info["raw"] = Written;
        return info;

        JObject Part(FilteredWord word)
        {
            var part = new JObject { ["start"] = word.Start, ["end"] = word.Start + word.Length - 1 };
            if (forAuthor)
                part["match"] = Written.Substring(word.Start, word.Length);
            return part;
        }
    }
}
