using System.Security.Cryptography;
using System.Text;

namespace Zephra.Net;

/// <summary>Signs a text with a secret key, so that the backend can check that it comes from a client that knows the key.</summary>
public static class CalcHMACSHA256Hash
{
    /// <summary>The signature as 64 hexadecimal digits in lower case.</summary>
    public static string HmacSha256Digest(string message, string key) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(message)));
}
