using Zephra.Core;

namespace LocalBackend.Core;

/// <summary>Simplifies names so that they become equal if one could be taken for the other.</summary>
internal static class NameLook
{
    /// <summary>Groups of letters that look alike as capital or small letters. The first letter of a group replaces the others.</summary>
    private static readonly string[] Lookalikes =
    [
        "aаαАΑ", "bвβВΒ", "cсС", "dԁ", "eеεЕΕ", "hһнНΗ", "iіιı", "jјЈ", "kкκКΚ", "l1IІΙ", "mмМΜ", "nηΝ", "o0оοОΟ", "pрρРΡ", "qԛ", "sѕЅ", "tтτТΤ",
        "uυ", "vνѵ", "wԝ", "xхχХΧ", "yуγУΥ", "zζΖ",
    ];

    private static readonly Dictionary<char, char> Plain =
        Lookalikes.SelectMany(letters => letters.Skip(1).Select(letter => (letter, letters[0]))).ToDictionary();

    /// <summary>Makes names equal that look alike, even if their letters come from different alphabets. No two players of a country may have such names.</summary>
    public static string Of(string name) => NameSpelling.Simplify(name, letter => char.ToLowerInvariant(Plain.GetValueOrDefault(letter, letter)));
}
