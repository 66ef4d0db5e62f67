using System.Globalization;
using System.Text;

namespace Zephra.Core;

/// <summary>
/// Makes all ways to write one name equal: in small or capital letters, without its accents and strokes, and with "ae" and "ss" for letters that other
/// keyboards lack. The Turkish letters without and with a dot count as one.
/// </summary>
internal static class NameSpelling
{
    public static string Of(string name) => Simplify(name, static letter => char.ToLowerInvariant(letter) switch
    {
        'ı' => 'i',
        'ł' => 'l',
        'ø' => 'o',
        'đ' => 'd',
        var small => small,
    }).Replace("æ", "ae").Replace("ß", "ss");

    /// <summary>Replaces each letter of a name, which has lost its accents before.</summary>
    public static string Simplify(string name, Func<char, char> simpler)
    {
        var simple = new StringBuilder();
        foreach (var letter in name.Normalize(NormalizationForm.FormKD).Where(letter => char.GetUnicodeCategory(letter) != UnicodeCategory.NonSpacingMark))
            simple.Append(simpler(letter));
        return simple.ToString();
    }
}
