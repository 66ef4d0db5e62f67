using System.Formats.Nrbf;
using System.Runtime.Serialization;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Creations;

/// <summary>A thing that a creation shows, with the key of its art.</summary>
/// <param name="Player">Whose avatar has this mood or emote.</param>
internal sealed record ShownItem(string Asset, string? Player = null)
{
    private const string Avatar = "UGC.Model.AvatarElementModel";
    private const string PreviewEnding = "_preview";
    private const int MaxDepth = 64;

    private static readonly string[] Assets = ["GraphicsKey", "AssetKey", "AssetName", "PreviewGraphicKey"];
    private static readonly string[] Animations = ["Mood", "Emote"];

    /// <summary>The things that editors offer to buy before they save. Clothes belong to the avatar that wears them, and things to hold are only offered to who has them.</summary>
    public static IEnumerable<ShownItem> In(byte[] content) => content is [(byte)'{', ..] ? InRoom(content) : InDocument(content);

    private static ShownItem[] InRoom(byte[] json)
    {
        try
        {
            using var reader = new JsonTextReader(new StringReader(Encoding.UTF8.GetString(json))) { MaxDepth = MaxDepth };
            return [.. JObject.Load(reader).Descendants().OfType<JProperty>()
                .Where(member => Assets.Contains(member.Name, StringComparer.OrdinalIgnoreCase) && member.Value.Type == JTokenType.String)
                .Select(member => Of((string)member.Value!))];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private static ShownItem[] InDocument(byte[] content)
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
            var player = Text(element, "ProfileId");
            return Animations.Select(animation => Raw(element, animation)).OfType<ClassRecord>()
                .Select(animation => Text(animation, "Name")).OfType<string>().Select(asset => new ShownItem(asset, player));
        }

        return name.EndsWith("ElementModel", StringComparison.Ordinal) && !name.Contains("Carriable", StringComparison.Ordinal) || name.EndsWith("PropModel", StringComparison.Ordinal)
            ? Assets.Select(member => Text(element, member)).OfType<string>().Select(Of)
            : [];
    }

    private static ShownItem Of(string asset) => new(asset.EndsWith(PreviewEnding, StringComparison.Ordinal) ? asset[..^PreviewEnding.Length] : asset);

    private static object? Raw(ClassRecord record, string member) => record.HasMember(member) ? record.GetRawValue(member) : null;

    private static string? Text(ClassRecord record, string member) => Raw(record, member) switch
    {
        PrimitiveTypeRecord { Value: string text } => text,
        var raw => raw as string,
    };
}
