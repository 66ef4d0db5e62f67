using System.Globalization;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>The contents of a creation's main file, as far as the backend checks them.</summary>
/// <param name="Things">The items and players that the creation shows; null if the game would never write such a file.</param>
/// <param name="Texts">All texts that clients show. Any other text in the file is ignored.</param>
/// <param name="Duration">Length of a movie in seconds.</param>
internal sealed record CreationRecord(IReadOnlyList<ShownItem>? Things, string[] Texts, int Duration)
{
    public const string ResourceType = "PgcV1";

    public static bool IsIn(Resource resource) => resource.Type.Equals(ResourceType, StringComparison.OrdinalIgnoreCase);

    /// <summary>Reads a file; returns null if clients could not read it either.</summary>
    public static CreationRecord? Read(byte[] file)
    {
        if (Bson.Read(file)?.Properties().ToLookup(member => member.Name, member => member.Value, StringComparer.OrdinalIgnoreCase) is not { } members)
            return null;

        // Clients ignore upper and lower case in names, so they might read the second of two spellings, which was not checked.
        if (members.Any(spellings => spellings.Count() > 1))
            return null;

        // Clients also accept text in place of bytes, and an object in place of a list. Such files are refused.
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

    /// <summary>Replaces the first texts of a file by others.</summary>
    public static byte[] WithTexts(byte[] file, string[] texts)
    {
        var document = Bson.Read(file) ?? throw new InvalidDataException("The file holds no creation.");
        document["Texts"] = new JArray(texts.Concat((document["Texts"] as JArray ?? []).Values<string>().Skip(texts.Length)));
        return Bson.Write(document);
    }
}
