using System.Security.Cryptography;
using System.Text;

namespace LocalBackend;

/// <summary>Compares secrets without telling by the time it takes how much of them was right.</summary>
internal static class SafeText
{
    public static bool Equal(string expected, string? actual) =>
        CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(expected), Encoding.UTF8.GetBytes(actual ?? ""));
}
