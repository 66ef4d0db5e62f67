using System.Security.Cryptography;
using System.Text;
using Newtonsoft.Json;

namespace Zephra.Creations;

/// <summary>Writes creations for the store and reads its answers.</summary>
public static class PgcServiceDataConverter
{
    private const string SignatureVersion = "3";

    /// <summary>Gives the body of an upload. Reports an error and gives null if there is no creation.</summary>
    public static byte[]? SerializeCreateUgcRequest(PgcUploadingBase? obj)
    {
        if (obj is not null)
            return obj.ToBson();

        Report.Error("There is no creation to send");
        return null;
    }

    public static PGCDownloadingInfoBase? DeserializeGetUgcRequest(string contents) =>
        JsonConvert.DeserializeObject<PGCDownloadingInfoBase>(contents);

    public static PGCDownloadingInfoBase? DeserializePgcItem(byte[] finalBytes) => finalBytes.BsonConvert<PGCDownloadingInfoBase>();

    /// <summary>Gives the signature of an upload. The bytes must be exactly those that are sent.</summary>
    public static string GenerateSignatureFromBson(byte[] bsonData)
    {
        var key = Encoding.UTF8.GetBytes(GameConfig.Instance.EnvironmentConfig.UGCSalt ?? "");
        return SignatureVersion + Convert.ToBase64String(HMACSHA256.HashData(key, bsonData));
    }
}
