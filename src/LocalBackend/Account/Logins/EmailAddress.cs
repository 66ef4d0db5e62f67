/*
 * Checks the form of a typed e-mail address without contacting anyone, and compares two addresses
 * regardless of case.
 */
using System.Net.Mail;

namespace LocalBackend.Account;

internal static class EmailAddress
{
    /// <summary>
    /// Counted in characters; longer text is refused before it is parsed.
    /// </summary>
    private const int MaximumLength = 254;

    /// <summary>Control characters are refused, because a console would obey them.</summary>
    public static bool IsPlausible(string text) =>
        text.Length <= MaximumLength && !text.Any(char.IsControl) && MailAddress.TryCreate(text, out var address) && address.Address == text && address.Host.Contains('.');

    public static bool IsSame(string address, string other) => string.Equals(address, other, StringComparison.OrdinalIgnoreCase);
}
