/*
 * Makes text usable as a file name by checking each character against one fixed set.
 */
using System.Buffers;

namespace Zephra.Assets;

/// <summary>Replaces characters that are not allowed in file names on every system.</summary>
public static class FileNameCleaner
{
    private static readonly SearchValues<char> ValidCharacters =
        SearchValues.Create("0123456789ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz.-_");

    /// <summary>
    /// Swaps characters one for one, so the length stays: "a/b c.png" with '_' gives "a_b_c.png".
    /// An invalid replacement throws even if the input needs no change.
    /// </summary>
    public static string ReplaceInvalidCharacters(string input, char replacement) => IsValidCharacter(replacement)
        ? string.Concat(input.Select(character => IsValidCharacter(character) ? character : replacement))
        : throw new ArgumentException("Replacement character is not a valid character", nameof(replacement));

    public static bool IsValidCharacter(char c) => ValidCharacters.Contains(c);
}
