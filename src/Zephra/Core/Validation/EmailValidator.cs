/*
 * Checks the form of an address with one regular expression, built from the constants below, that
 * must match the whole text.
 */
using System.Text.RegularExpressions;

namespace Zephra.Core;

public static partial class EmailValidator
{
    private const string Atom = """[^<>()\[\]\\.,;:\s@"]+""";
    /// <summary>
    /// Atoms joined by single dots, or any text in quotes: "ann.lee" passes, "ann..lee" does not.
    /// </summary>
    private const string LocalPart = $"""(?:{Atom}(?:\.{Atom})*|".+")""";
    private const string Domain = """(?:\[[0-9]{1,3}(?:\.[0-9]{1,3}){3}\]|(?:[A-Za-z0-9-]+\.)+[A-Za-z]{2,})""";
    private const int LongestCheckMilliseconds = 1000;

    public static bool IsValidEmailAddress(string? emailAddress)
    {
        try
        {
            return !string.IsNullOrWhiteSpace(emailAddress) && VyxEmailValidationRegex().IsMatch(emailAddress);
        }
        catch (RegexMatchTimeoutException)
        {
            // A match that exceeds the time limit counts as invalid.
            return false;
        }
    }

    [GeneratedRegex($@"\A{LocalPart}@{Domain}\z", RegexOptions.None, LongestCheckMilliseconds)]
    private static partial Regex VyxEmailValidationRegex();
}
