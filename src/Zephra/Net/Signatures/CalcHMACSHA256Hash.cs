using System.Security.Cryptography;
using System.Text;

namespace Zephra.Net;

/// <summary>Proves to the backend that a text comes from a client that knows the key.</summary>
public static class CalcHMACSHA256Hash
{
    /// <summary>64 hexadecimal digits in lower case.</summary>
    public static string HmacSha256Digest(string message, string key) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(Encoding.UTF8.GetBytes(key), Encoding.UTF8.GetBytes(message)));
}
