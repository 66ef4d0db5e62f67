namespace Zephra.Account;

public static class PasswordRules
{
    private const int MinimumLength = 6;
    private const int MaximumLength = 100;

    public static bool Allow(string password, string? username) =>
        password.Length is >= MinimumLength and <= MaximumLength &&
        password.Any(char.IsAsciiDigit) &&
        password.Any(char.IsAsciiLetter) &&
        password.All(character => char.IsAsciiLetterOrDigit(character) || character is '_' or '.' or '-') &&
        (string.IsNullOrEmpty(username) || !password.Contains(username, StringComparison.OrdinalIgnoreCase));
}
