using System.Formats.Nrbf;
using System.Runtime.Serialization;
using System.Text;
using Newtonsoft.Json;

namespace LocalBackend.Creations;

/// <summary>A thing that a creation shows, with the key of its art.</summary>
/// <param name="Player">Whose avatar has this mood or emote, or is this thing itself where it has no key.</param>
internal sealed record ShownItem(string Asset, string? Player = null)
{
    private const string Avatar = "UGC.Model.AvatarElementModel";
    private const string PreviewEnding = "_preview";

    /// <summary>That of the game's most patient reader.</summary>
    private const int MaxDepth = 512;

    /// <summary>Those of a home with thousands of things, of which clients show the first.</summary>
    private const int MostWords = 500_000;

    /// <summary>The only word of its kind that the game writes. Its reader would also show a thing again for each "$ref" to it.</summary>
    private const string ClassName = "$type";

    private static readonly string[] Assets = ["GraphicsKey", "AssetKey", "AssetName", "PreviewGraphicKey"];
    private static readonly string[] Animations = ["Mood", "Emote"];
    private const string PlayerOfAvatar = "ProfileId";

    /// <summary>
    /// The things that editors offer to buy before they save. Clothes belong to the avatar that wears them, and things to hold are only offered
    /// to who has them. A record says itself how clients have to read its content, so both ways count; what is neither shows nothing. Null for
    /// what the game never writes.
    /// </summary>
    public static ShownItem[]? In(byte[] content) => InRoom(content) is { } items ? [.. items, .. InDocument(content)] : null;

    /// <summary>Goes from word to word as the game's reader does, for which a list that stands twice counts twice.</summary>
    private static List<ShownItem>? InRoom(byte[] json)
    {
        var items = new List<ShownItem>();
        try
        {
            using var reader = new JsonTextReader(new StringReader(Encoding.UTF8.GetString(json))) { DateParseHandling = DateParseHandling.None, MaxDepth = MaxDepth };
            string? member = null;
            for (var words = 0; reader.Read(); words++)
            {
                if (words > MostWords)
                    return null;
                if (reader.TokenType == JsonToken.Comment)
                    continue;
                if (reader is { TokenType: JsonToken.PropertyName, Value: string name } && name.StartsWith('$') && name != ClassName)
                    return null;
                if (reader is { TokenType: JsonToken.String, Value: string asset } && Assets.Contains(member, StringComparer.OrdinalIgnoreCase))
                    items.Add(Of(asset));
                if (reader is { TokenType: JsonToken.String, Value: string player } && PlayerOfAvatar.Equals(member, StringComparison.OrdinalIgnoreCase))
                    items.Add(new ShownItem("", player));
                member = reader.TokenType == JsonToken.PropertyName ? (string?)reader.Value : null;
            }
        }
        catch (JsonException)
        {
            // Clients can read no more of it either.
        }

        return items;
    }

    private static IEnumerable<ShownItem> InDocument(byte[] content)
    {
        try
        {
            NrbfDecoder.Decode(new MemoryStream(content), out var records);
            return [.. records.Values.OfType<ClassRecord>().SelectMany(InElement)];
        }
        catch (Exception problem) when (problem is SerializationException or IOException or DecoderFallbackException or NotSupportedException)
        {
            return [];
        }
    }

    private static IEnumerable<ShownItem> InElement(ClassRecord element)
    {
        var name = element.TypeName.FullName;
        if (name == Avatar)
        {
            var player = Text(element, PlayerOfAvatar);
            return Animations.Select(animation => Raw(element, animation)).OfType<ClassRecord>()
                .Select(animation => Text(animation, "Name")).OfType<string>().Select(asset => new ShownItem(asset, player))
                .Append(new ShownItem("", player));
        }

        return name.EndsWith("ElementModel", StringComparison.Ordinal) && !name.Contains("Carriable", StringComparison.Ordinal) || name.EndsWith("PropModel", StringComparison.Ordinal)
            ? Assets.Select(member => Text(element, member)).OfType<string>().Select(Of)
            : [];
    }

    /// <summary>The game also finds art by its path, and as "atlas[name]".</summary>
    public static ShownItem Of(string asset)
    {
        var name = asset[(asset.LastIndexOfAny(['/', '\\', '[']) + 1)..].TrimEnd(']');
        return new ShownItem(name.EndsWith(PreviewEnding, StringComparison.Ordinal) ? name[..^PreviewEnding.Length] : name);
    }

    private static object? Raw(ClassRecord record, string member) => record.HasMember(member) ? record.GetRawValue(member) : null;

    private static string? Text(ClassRecord record, string member) => Raw(record, member) switch
    {
        PrimitiveTypeRecord { Value: string text } => text,
        var raw => raw as string,
    };
}
