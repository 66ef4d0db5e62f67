using System.Security.Cryptography;
using System.Text;

namespace Zephra.Creations;

/// <summary>What the store asks for when a creation is sent.</summary>
public static class PgcServiceDataConverter
{
    private const string SignatureVersion = "3";

    /// <summary>Signs exactly the bytes that are sent.</summary>
    public static string GenerateSignatureFromBson(byte[] bsonData)
    {
        var key = Encoding.UTF8.GetBytes(GameConfig.Instance.EnvironmentConfig.UGCSalt ?? "");
        return SignatureVersion + Convert.ToBase64String(HMACSHA256.HashData(key, bsonData));
    }
}
