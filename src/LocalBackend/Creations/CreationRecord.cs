using System.Globalization;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>What the file that holds the creation itself says beside its content.</summary>
/// <param name="Things">What it shows; null for what the game never writes.</param>
/// <param name="Texts">All that clients show of its words; they take none from the content.</param>
/// <param name="Duration">Of a movie, in seconds.</param>
internal sealed record CreationRecord(IReadOnlyList<ShownItem>? Things, string[] Texts, int Duration)
{
    public const string ResourceType = "PgcV1";

    public static bool IsIn(Resource resource) => resource.Type.Equals(ResourceType, StringComparison.OrdinalIgnoreCase);

    /// <summary>Null for what no client could read either.</summary>
    public static CreationRecord? Read(byte[] file)
    {
        if (Bson.Read(file)?.Properties().ToLookup(member => member.Name, member => member.Value, StringComparer.OrdinalIgnoreCase) is not { } members)
            return null;

        // Clients read names in any case, so a second spelling would win there.
        if (members.Any(spellings => spellings.Count() > 1))
            return null;

        // They also take bytes out of a text, and lists out of an object.
        if (!Is("Content", JTokenType.Bytes) || !Is("Texts", JTokenType.Array) || !Is("AdditionalData", JTokenType.Object))
            return null;

        var texts = Member("Texts") as JArray ?? [];
        return texts.All(text => text.Type is JTokenType.String or JTokenType.Null)
            ? new CreationRecord(
                ShownItem.In((byte[]?)Member("Content") ?? []),
                [.. texts.Select(text => (string?)text ?? "")],
                int.TryParse(Member("AdditionalData")?["duration"].AsText(), NumberStyles.None, CultureInfo.InvariantCulture, out var duration) ? duration : 0)
            : null;

        bool Is(string name, JTokenType type) => (Member(name)?.Type ?? type) == type;

        JToken? Member(string name) => members[name].SingleOrDefault() is { Type: not JTokenType.Null } member ? member : null;
    }

    /// <summary>The same file with other texts in place of its first ones.</summary>
    public static byte[] WithTexts(byte[] file, string[] texts)
    {
        var document = Bson.Read(file) ?? throw new InvalidDataException("The file holds no creation.");
        document["Texts"] = new JArray(texts.Concat((document["Texts"] as JArray ?? []).Values<string>().Skip(texts.Length)));
        return Bson.Write(document);
    }
}
