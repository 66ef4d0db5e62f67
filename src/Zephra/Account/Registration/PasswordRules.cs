namespace Zephra.Account;

/// <summary>The rules for a new password. The game and the backend share them.</summary>
internal static class PasswordRules
{
    private const int MinimumLength = 6;
    private const int MaximumLength = 100;

    /// <summary>Returns the key of the text that names the first thing wrong with a password; null if it follows all rules.</summary>
    public static string? FindFlaw(string password, string? username) => password switch
    {
        _ when !password.All(character => char.IsAsciiLetterOrDigit(character) || character is '_' or '.' or '-') => "ZEP_PASSWORD_OTHER_CHARACTER",
        _ when !string.IsNullOrEmpty(username) && password.Contains(username, StringComparison.OrdinalIgnoreCase) => "ZEP_PASSWORD_HAS_NAME",
        { Length: < MinimumLength } => "ZEP_PASSWORD_TOO_SHORT",
        { Length: > MaximumLength } => "ZEP_PASSWORD_TOO_LONG",
        _ when !password.Any(char.IsAsciiDigit) => "ZEP_PASSWORD_NO_NUMBER",
        _ when !password.Any(char.IsAsciiLetter) => "ZEP_PASSWORD_NO_LETTER",
        _ => null,
    };
}
