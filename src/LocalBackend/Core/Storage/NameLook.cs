using System.Globalization;
using System.Text;

namespace LocalBackend.Core;

/// <summary>Names that a child could take for each other have the same look, whatever letters they are written with.</summary>
internal static class NameLook
{
    /// <summary>Each begins with the letter that the others look like, in one case or the other.</summary>
    private static readonly string[] Lookalikes =
    [
        "aаαАΑ", "bвβВΒ", "cсС", "dԁ", "eеεЕΕ", "hһнНΗ", "iіιı", "jјЈ", "kкκКΚ", "l1IІΙ", "mмМΜ", "nηΝ", "o0оοОΟ", "pрρРΡ", "qԛ", "sѕЅ", "tтτТΤ",
        "uυ", "vνѵ", "wԝ", "xхχХΧ", "yуγУΥ", "zζΖ",
    ];

    private static readonly Dictionary<char, char> Plain =
        Lookalikes.SelectMany(letters => letters.Skip(1).Select(letter => (letter, letters[0]))).ToDictionary();

    public static string Of(string name)
    {
        var look = new StringBuilder();
        foreach (var letter in name.Normalize(NormalizationForm.FormKD).Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            look.Append(char.ToLowerInvariant(Plain.GetValueOrDefault(letter, letter)));
        return look.ToString();
    }
}
