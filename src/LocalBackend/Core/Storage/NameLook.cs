using System.Globalization;
using System.Text;

namespace LocalBackend.Core;

/// <summary>Simplifies names so that two names that look alike become equal, even if their letters come from different alphabets.</summary>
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

    public static string Of(string name)
    {
        var look = new StringBuilder();
        foreach (var letter in name.Normalize(NormalizationForm.FormKD).Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            look.Append(char.ToLowerInvariant(Plain.GetValueOrDefault(letter, letter)));
        return look.ToString();
    }
}
