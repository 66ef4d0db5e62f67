using System.Security.Cryptography;
using System.Text;
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>A signed BSON body; members that it leaves open are absent.</summary>
internal sealed record Upload(
    string? Type, string? Title, string? PrivacyStatus, string[]? Participants, string? DefaultSnapshotType, IReadOnlyList<Resource>? Resources)
{
    public const int BodyLimit = 8 * 1024 * 1024;

    private const string SignatureVersion = "3";
    private const int MostResources = 16;
    private const int LongestText = 200;

    private static readonly string[] PrivacyStatuses = ["Private", "Friends", "Public"];

    public static Upload Read(Call call, string salt)
    {
        var signature = SignatureVersion + Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(salt), call.Body));
        if (!SafeText.Equal(signature, call.Header("signature")))
            throw new Refusal(403, "invalidSignature");

        var upload = Parse(call.Body);
        if (upload.PrivacyStatus is not null && !PrivacyStatuses.Contains(upload.PrivacyStatus))
            throw Refusal.BadRequest("invalidPrivacyStatus");
        return upload;
    }

    private static Upload Parse(byte[] body)
    {
        try
        {
            using var reader = new BsonDataReader(new MemoryStream(body)) { MaxDepth = 16 };
            var document = JObject.Load(reader);
            return new Upload(
                Text(document["Type"]), Text(document["Title"]), Text(document["PrivacyStatus"]),
                (document["ParticipantIds"] as JArray)?.Select(id => Text(id) ?? throw Malformed()).ToArray(),
                Text(document["DefaultSnapshotType"]), ReadResources(document["Resources"] as JArray));
        }
        catch (Exception problem) when (problem is JsonException or IOException or ArgumentException or InvalidCastException or OverflowException
            // A part that claims to be longer than any array can be.
            or OutOfMemoryException)
        {
            throw Malformed();
        }
    }

    private static Resource[]? ReadResources(JArray? resources) => resources?.Count > MostResources
        ? throw Malformed()
        : resources?.Select(resource => resource as JObject ?? throw Malformed()).Select(resource => new Resource(
            Text(resource["resourceType"]) ?? throw Malformed(),
            Text(resource["extension"]) ?? "",
            resource["data"] is { Type: JTokenType.Bytes } data ? (byte[])data! : throw Malformed())).ToArray();

    private static string? Text(JToken? value) => value switch
    {
        null or { Type: JTokenType.Null } => null,
        { Type: JTokenType.String } when (string)value! is { Length: <= LongestText } text => text,
        _ => throw Malformed(),
    };

    private static Refusal Malformed() => Refusal.BadRequest("malformedUpload");
}
