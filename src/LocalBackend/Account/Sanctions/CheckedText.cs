using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>The reason why words are hidden. Clients know these numbers and explain them to the player.</summary>
internal enum Risk
{
    None = 0,

    /// <summary>Somebody could find the player outside the game: a number, an address, a question about schools or other apps.</summary>
    Safety = 4,
    BadWords = 6,
}

internal sealed record FilteredWord(int Start, int Length);

/// <summary>A player's text after the word filter.</summary>
/// <param name="Written">The original text, which only its author may see.</param>
/// <param name="Shown">The text for others, with "#" in place of the hidden words.</param>
internal sealed record CheckedText(string Written, string Shown, FilteredWord[] Words, Risk Risk)
{
    public bool IsFiltered => Words.Length > 0;

    /// <summary>Tells a client which parts of the text are hidden. Only the author gets the words themselves.</summary>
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
