using System.Globalization;
using System.Security.Cryptography;
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// Stores passwords as PBKDF2 hashes with their salt and cost. Computing a hash takes long, so others can use the database meanwhile.
/// </summary>
internal static class Passwords
{
    private const int SaferIterations = 210_000;
    private const int SaltLength = 16;
    private const int HashLength = 32;

    /// <summary>Test projects set a lower number to save time, since each of their tests creates logins.</summary>
    private static readonly int Iterations =
        AppContext.GetData("LocalBackend.PasswordIterations") is string number ? int.Parse(number, CultureInfo.InvariantCulture) : SaferIterations;

    /// <summary>Whether a password follows the rules that the game shows at registration.</summary>
    public static bool FollowsRules(string password, string name) =>
        password.Length is >= 6 and <= 100
        && password.Any(char.IsAsciiDigit)
        && password.Any(char.IsAsciiLetter)
        && password.All(character => char.IsAsciiLetterOrDigit(character) || character is '_' or '.' or '-')
        && !password.Contains(name, StringComparison.Ordinal);

    public static string Hash(Call call, string password) => call.WithoutDatabase("hash of a new password", () => Hash(password), isCostly: true);

    /// <summary>A stored password that no input matches, for accounts that nobody may open.</summary>
    public static string MatchingNone() => Stored(iterations: 1, RandomNumberGenerator.GetBytes(SaltLength), RandomNumberGenerator.GetBytes(HashLength));

    public static bool Matches(Call call, string password, string stored) =>
        call.WithoutDatabase("comparison with " + stored, () => Matches(password, stored), isCostly: true);

    public static string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        return Stored(Iterations, salt, Derive(password, salt, Iterations));
    }

    private static string Stored(int iterations, byte[] salt, byte[] hash) => string.Create(
        CultureInfo.InvariantCulture, $"{iterations}.{Convert.ToBase64String(salt)}.{Convert.ToBase64String(hash)}");

    private static bool Matches(string password, string stored)
    {
        var parts = stored.Split('.');
        var actual = Derive(password, Convert.FromBase64String(parts[1]), int.Parse(parts[0], CultureInfo.InvariantCulture));
        return CryptographicOperations.FixedTimeEquals(actual, Convert.FromBase64String(parts[2]));
    }

    private static byte[] Derive(string password, byte[] salt, int iterations) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, iterations, HashAlgorithmName.SHA512, HashLength);
}
