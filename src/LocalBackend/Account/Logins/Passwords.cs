using System.Globalization;
using System.Security.Cryptography;
using System.Text.RegularExpressions;
using LocalBackend.Net;

namespace LocalBackend.Account;

/// <summary>
/// Stores passwords as PBKDF2 hashes with their salt and cost. Computing a hash takes long, so others can use the database meanwhile.
/// </summary>
internal static partial class Passwords
{
    private const int SaferIterations = 210_000;
    private const int SaltLength = 16;
    private const int HashLength = 32;

    /// <summary>Test projects set a lower number to save time, since each of their tests creates logins.</summary>
    private static readonly int Iterations =
        AppContext.GetData("LocalBackend.PasswordIterations") is string number ? int.Parse(number, CultureInfo.InvariantCulture) : SaferIterations;

    public static string Hash(Call call, string password) =>
        IsRandom(password) ? Hash(password) : call.WithoutDatabase("hash of a new password", () => Hash(password), call.Who);

    /// <summary>A stored password that no input matches, for accounts that nobody may open.</summary>
    public static string MatchingNone() => Stored(iterations: 1, RandomNumberGenerator.GetBytes(SaltLength), RandomNumberGenerator.GetBytes(HashLength));

    /// <param name="call">The request that contains the password.</param>
    /// <param name="guesser">Who has typed it. Only his own guesses keep him waiting.</param>
    /// <param name="password">The typed password.</param>
    /// <param name="stored">The hash of the right one.</param>
    public static bool Matches(Call call, Guesser guesser, string password, string stored) =>
        IterationsOf(stored) == 1 ? Matches(password, stored) : call.WithoutDatabase("comparison with " + stored, () => Matches(password, stored), guesser.Name);

    public static string Hash(string password)
    {
        var salt = RandomNumberGenerator.GetBytes(SaltLength);
        var iterations = IsRandom(password) ? 1 : Iterations;
        return Stored(iterations, salt, Derive(password, salt, iterations));
    }

    /// <summary>
    /// Whether a game has made up the password for a guest. Nobody can guess such a long one, so its hash may be cheap, and a whole class can start
    /// for the first time without waiting.
    /// </summary>
    private static bool IsRandom(string password) => RandomPassword().IsMatch(password);

    [GeneratedRegex(@"^pass[0-9a-f]{32}\z")]
    private static partial Regex RandomPassword();

    private static int IterationsOf(string stored) => int.Parse(stored.AsSpan(0, stored.IndexOf('.')), CultureInfo.InvariantCulture);

    private static string Stored(int iterations, byte[] salt, byte[] hash) => string.Create(
        CultureInfo.InvariantCulture, $"{iterations}.{Convert.ToBase64String(salt)}.{Convert.ToBase64String(hash)}");

    private static bool Matches(string password, string stored)
    {
        var parts = stored.Split('.');
        var actual = Derive(password, Convert.FromBase64String(parts[1]), IterationsOf(stored));
        return CryptographicOperations.FixedTimeEquals(actual, Convert.FromBase64String(parts[2]));
    }

    private static byte[] Derive(string password, byte[] salt, int iterations) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, iterations, HashAlgorithmName.SHA512, HashLength);
}
