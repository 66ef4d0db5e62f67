using System.Security.Cryptography;
using System.Text;

namespace LocalBackend;

/// <summary>Compares secrets in a time that does not reveal how many characters were right.</summary>
internal static class SafeText
{
    public static bool Equal(string expected, string? actual) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(actual ?? ""));
}
