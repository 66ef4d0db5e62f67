using Zephra.Core;

namespace LocalBackend.Core;

/// <summary>Simplifies names so that they become equal if one could be taken for the other.</summary>
internal static class NameLook
{
    /// <summary>
    /// Groups of letters that look alike in the game's font. The first letter of a group replaces the others, and also their capital letters, unless those
    /// look like something else and stand elsewhere.
    /// </summary>
    private static readonly string[] Lookalikes =
    [
        "aаα", "bвβь", "cсҫ", "dԁđð", "eеεєԑ", "gԍ", "hһнңҥӈӊћħΗ", "iіιı", "jјȷ", "kкκĸқҝ", "l1IІΙӏ", "mмӎΜ", "nηпŋΝ", "o0оοөѳθ", "pрρҏþ", "qԛ", "rгґΓ", "sѕ",
        "tтτҭŧ", "uυ", "vνѵ", "wωѡԝ", "xхχҳӽӿ", "yуγүұΥ", "zζ", "3зҙ", "æӕ", "πП", "φф", "ψѱ", "жҗ", "лӆԓ", "чҷҹӌ",
    ];

    private static readonly Dictionary<char, char> Plain =
        Lookalikes.SelectMany(letters => letters.Skip(1).Select(letter => (letter, letters[0]))).ToDictionary();

    /// <summary>Makes names equal that look alike, even if their letters come from different alphabets. No two players of a country may have such names.</summary>
    public static string Of(string name)
    {
        // The letter "ŀ" comes apart into two.
        return NameSpelling.Simplify(name, static letter => Plain.TryGetValue(letter, out var plain) ? plain : OfSmall(char.ToLowerInvariant(letter))).Replace("·", "");

        static char OfSmall(char letter) => Plain.GetValueOrDefault(letter, letter);
    }
}
