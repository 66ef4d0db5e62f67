using System.Security.Cryptography;
using System.Text;

namespace LocalBackend.Account;

/// <summary>Creates secrets that nobody can guess. The database stores only their hashes.</summary>
internal static class RandomToken
{
    public static string Create() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public static string Hash(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
