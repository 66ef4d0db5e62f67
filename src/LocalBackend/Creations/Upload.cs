/*
 * Turns the signed body of an upload into a record that other code can use. The outer Read takes
 * the signature from the request's header, and the inner one compares it with the raw bytes before
 * Parse looks at them. Parse builds the record and reads the main file and the outfit out of the
 * resources. The privacy status and the picture limits are checked last, on the finished record.
 * Whatever fails a check ends the call with a Refusal, so no partly read upload is returned.
 */
using System.Security.Cryptography;
using System.Text;
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>The data of an uploaded creation, which arrives as signed BSON. Members that the client has left out are null.</summary>
internal sealed record Upload(
    string? Type, string? Title, string? PrivacyStatus, string[]? Participants, string? DefaultSnapshotType, IReadOnlyList<Resource>? Resources)
{
    public const int BodyLimit = 8 * 1024 * 1024;

    private const string SignatureVersion = "3";
    private const int MostResources = 16;
    private const int MostParticipants = 100;
    private const int LongestText = 200;

    /// <summary>The contents of the creation's main file; null if the upload does not include the file.</summary>
    public CreationRecord? Record { get; init; }

    /// <summary>Everything that an avatar wears; empty if the upload does not include the file that describes it.</summary>
    public IReadOnlyList<ShownItem> Worn { get; init; } = [];

    public static Upload Read(Call call, string salt)
    {
        var signature = call.Header("signature");
        return call.WithoutDatabase("upload", () => Read(call.Body, signature, salt));
    }

    private static Upload Read(byte[] body, string? sentSignature, string salt)
    {
        // The HMAC covers the body exactly as it arrived, with the salt as key. The expected
        // header is the digit 3 followed directly by the hash in Base64.
        var signature = SignatureVersion + Convert.ToBase64String(HMACSHA256.HashData(Encoding.UTF8.GetBytes(salt), body));
        if (!SafeText.Equal(signature, sentSignature))
            throw new Refusal(403, "invalidSignature");

        var upload = Parse(body);
        if (upload.PrivacyStatus is not null && !CreationStore.IsPrivacyStatus(upload.PrivacyStatus))
            throw Refusal.BadRequest("invalidPrivacyStatus");
        // Without resources the comparison is null == false, which does not hold, so an upload
        // that has none passes.
        if (upload.Resources?.All(resource => PictureLimits.Allow(resource.Data)) == false)
            throw new Refusal(413, "pictureTooLarge");
        return upload;
    }

    private static Upload Parse(byte[] body)
    {
        var document = Bson.Read(body) ?? throw Malformed();
        // A member that is missing or is not an array becomes null here, as if left out. A wrong
        // element within an array refuses the whole upload.
        var resources = ReadResources(document["Resources"] as JArray);
        var title = Text(document["Title"]);
        return new Upload(
            Text(document["Type"]), title is null ? null : PlayerTexts.AsOneLine(title), Text(document["PrivacyStatus"]),
            ReadParticipants(document["ParticipantIds"] as JArray), Text(document["DefaultSnapshotType"]), resources)
        {
            Record = resources?.FirstOrDefault(CreationRecord.IsIn) is { } file ? CreationRecord.Read(file.Data) ?? throw Malformed() : null,
            Worn = resources?.FirstOrDefault(WornThings.AreIn) is { } outfit ? WornThings.Read(outfit.Data) ?? throw Malformed() : [],
        };
    }

    /// <summary>
    /// Null stays null, but a null element, or an id with a comma, refuses the upload.
    /// </summary>
    private static string[]? ReadParticipants(JArray? ids) =>
        ids?.Count > MostParticipants ? throw Malformed() : ids?.Select(id => Text(id) is { } text && !text.Contains(',', StringComparison.Ordinal) ? text : throw Malformed()).ToArray();

    private static Resource[]? ReadResources(JArray? resources)
    {
        if (resources?.Count > MostResources)
            throw Malformed();

        // Type and data are required, while a missing extension becomes an empty text. Types are
        // compared regardless of case below, so "rawData" and "RAWDATA" count as duplicates.
        var read = resources?.Select(resource => resource as JObject ?? throw Malformed()).Select(resource => new Resource(
            Text(resource["resourceType"]) ?? throw Malformed(),
            Text(resource["extension"]) ?? "",
            resource["data"] is { Type: JTokenType.Bytes } data ? (byte[])data! : throw Malformed())).ToArray();

        // If there were two files of one type, clients might read the one that was not checked.
        return read?.DistinctBy(resource => resource.Type.ToUpperInvariant()).Count() == read?.Length ? read : throw Malformed();
    }

    /// <summary>
    /// Longer texts are refused, not cut: 200 characters pass, 201 do not.
    /// </summary>
    private static string? Text(JToken? value) => value switch
    {
        null or { Type: JTokenType.Null } => null,
        { Type: JTokenType.String } when (string)value! is { Length: <= LongestText } text => text,
        _ => throw Malformed(),
    };

    private static Refusal Malformed() => Refusal.BadRequest("malformedUpload");
}
