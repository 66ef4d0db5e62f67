using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Bson;

namespace LocalBackend.Creations;

/// <summary>Others read the title and the texts of a creation, on its owner's profile and on invitations for instance.</summary>
internal sealed class CreationTexts(PlayerTexts texts)
{
    /// <summary>Also for a private creation, which can be made public without being sent again.</summary>
    public Upload Check(Call call, Upload upload, DateTimeOffset now)
    {
        upload = upload with { Title = upload.Title is null ? null : PlayerTexts.AsOneLine(upload.Title) };
        var documents = (upload.Resources ?? []).Where(resource => resource.Type.Equals("PgcV1", StringComparison.OrdinalIgnoreCase));
        string[] written = [.. documents.SelectMany(TextsOf).Append(upload.Title ?? "").Where(text => !string.IsNullOrWhiteSpace(text))];

        // What it takes to write to others, "allow_texts_in_ugcs", is what it takes to chat.
        if (written.Length > 0 && !Permissions.MayChat(call.Db, call.ProfileId, now))
            throw new Refusal(403, "notAllowedToChat");
        return written.All(text => texts.IsClean(call.Db, call.ProfileId, text)) ? upload : throw new Refusal(422, "textFiltered");
    }

    /// <summary>Clients read names in any case, and nothing behind a place that is damaged.</summary>
    private static List<string> TextsOf(Resource document)
    {
        var found = new List<string>();
        try
        {
            using var reader = new BsonDataReader(new MemoryStream(document.Data)) { MaxDepth = null };
            var isInTexts = false;
            while (reader.Read())
            {
                if (reader is { TokenType: JsonToken.PropertyName, Depth: 1, Value: string name })
                    isInTexts = name.Equals("Texts", StringComparison.OrdinalIgnoreCase);
                else if (isInTexts && reader.Value?.ToString() is { } text)
                    found.Add(text);
            }

            return found;
        }
        catch (Exception problem) when (problem is JsonException or IOException or ArgumentException or OverflowException or OutOfMemoryException)
        {
            return found;
        }
    }
}
