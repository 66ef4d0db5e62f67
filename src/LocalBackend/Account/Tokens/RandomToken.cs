using System.Security.Cryptography;
using System.Text;

namespace LocalBackend.Account;

/// <summary>A secret that nobody can guess. Only its hash is kept.</summary>
internal static class RandomToken
{
    public static string Create() => Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(32));

    public static string Hash(string token) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(token)));
}
