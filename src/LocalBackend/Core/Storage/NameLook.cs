using System.Globalization;
using System.Text;

namespace LocalBackend.Core;

/// <summary>Simplifies names so that they become equal if they are the same, or if one could be taken for the other.</summary>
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
    public static string Of(string name) => Simplify(name, letter => char.ToLowerInvariant(Plain.GetValueOrDefault(letter, letter)));

    /// <summary>
    /// Makes all ways to write one name equal: in small or capital letters, and without its accents and strokes. The Turkish letters without and with a dot
    /// count as one.
    /// </summary>
    public static string Spelled(string name) => Simplify(name, static letter => char.ToLowerInvariant(letter) switch
    {
        'ı' => 'i',
        'ł' => 'l',
        'ø' => 'o',
        'đ' => 'd',
        var small => small,
    });

    private static string Simplify(string name, Func<char, char> simpler)
    {
        var simple = new StringBuilder();
        foreach (var letter in name.Normalize(NormalizationForm.FormKD).Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            simple.Append(simpler(letter));
        return simple.ToString();
    }
}
