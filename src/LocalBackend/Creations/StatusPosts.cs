using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>A status is words for everybody, so it is stored only when its author may say them as they are.</summary>
internal sealed class StatusPosts(PlayerTexts texts)
{
    public const string Type = "WAYD";

    private const int LongestText = 200;

    /// <summary>Gives the upload with its text as the title, which is what rooms are told.</summary>
    public Upload Check(Call call, Upload upload, DateTimeOffset now)
    {
        if (upload.Resources is not [{ Type: "PgcV1" } document] || TextOf(document) is not { Length: <= LongestText } text)
            throw Refusal.BadRequest("malformedStatus");

        return texts.Check(call.Db, call.ProfileId, text, now) switch
        {
            null => throw new Refusal(403, "notAllowedToChat"),
            { IsFiltered: true } => throw new Refusal(422, "textFiltered"),
            _ => upload with { Title = PlayerTexts.AsOneLine(text) },
        };
    }

    /// <summary>Clients show the one text that stands beside the document, never one inside it.</summary>
    private static string? TextOf(Resource document)
    {
        try
        {
            using var reader = new BsonDataReader(new MemoryStream(document.Data)) { MaxDepth = 4 };
            var members = JObject.Load(reader, new JsonLoadSettings { DuplicatePropertyNameHandling = DuplicatePropertyNameHandling.Error }).Properties();

            // Clients read names in any case, so a second spelling would win there.
            return members.Where(member => member.Name.Equals("Texts", StringComparison.OrdinalIgnoreCase)).ToArray()
                is [{ Value: JArray and [{ Type: JTokenType.String } text] }] ? (string?)text : null;
        }
        catch (Exception problem) when (problem is JsonException or IOException or ArgumentException or OverflowException or OutOfMemoryException)
        {
            return null;
        }
    }
}
