using System.Formats.Nrbf;
using System.Runtime.Serialization;
using System.Text;
using Newtonsoft.Json;
using Vyx2.Creations;

namespace LocalBackend.Creations;

/// <summary>An item, animation or player that a creation shows, with the key of its art.</summary>
/// <param name="Player">The player whose avatar wears, holds or does this. Without a key, the entry stands for the player alone.</param>
internal sealed record ShownItem(string Asset, string? Player = null)
{
    public const string Avatar = "UGC.Model.AvatarElementModel";

    /// <summary>Class of garments in the former format, which the game still reads.</summary>
    private const string FormerGarment = "SkeletalAvatarItemModel";

    /// <summary>What the keys of an item's art have around its name.</summary>
    private static readonly (string Beginning, string Ending)[] Frames = [("", "_preview"), ("", "_asset"), ("carriable_", "")];

    /// <summary>Deepest nesting that any part of the game can read.</summary>
    private const int MaxDepth = 512;

    /// <summary>
    /// The only name with "$" that the game writes. Others are refused: with "$ref", for example, a file could show an unchecked thing again.
    /// </summary>
    private const string ClassName = "$type";

    /// <summary>Member that contains an avatar as JSON text. Each worn thing in it is again such a text.</summary>
    private const string Packed = "Json";

    private const string PlayerOfAvatar = "ProfileId";

    private static readonly string[] Assets = ["GraphicsKey", "AssetKey", "AssetName", "PreviewGraphicKey"];
    private static readonly string[] WornAssets = ["Asset"];
    private static readonly string[] Animations = ["Mood", "Emote", "Carriable"];

    /// <summary>
    /// Finds everything that a creation shows. Clients read its content as JSON or as a binary document, so both are tried; content that is neither
    /// shows nothing. Returns null if the game would never write such content.
    /// </summary>
    public static ShownItem[]? In(byte[] content)
    {
        var items = new ShownItems();
        try
        {
            return TryRead(Encoding.UTF8.GetString(content), Assets, player: null, items) && TryReadDocument(content, items) ? items.ToArray() : null;
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }

    /// <summary>Reads JSON token by token, as the game does. So if a member occurs twice, both values count.</summary>
    private static bool TryRead(string json, string[] names, string? player, ShownItems items)
    {
        items.Count(json);
        try
        {
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None, MaxDepth = MaxDepth };
            string? member = null;
            while (reader.Read())
            {
                items.Count(1);
                if (reader.TokenType == JsonToken.Comment)
                    continue;
                if (reader is { TokenType: JsonToken.PropertyName, Value: string name } && name.StartsWith('$') && name != ClassName)
                    return false;
                if (reader is { TokenType: JsonToken.String, Value: string text })
                {
                    if (names.Contains(member, StringComparer.OrdinalIgnoreCase))
                        items.Add(text, player);
                    else if (PlayerOfAvatar.Equals(member, StringComparison.OrdinalIgnoreCase))
                        items.Add(new ShownItem("", text));
                    else if (names == WornAssets && Packed.Equals(member, StringComparison.OrdinalIgnoreCase) && !TryRead(text, names, player, items))
                        return false;
                }

                member = reader.TokenType == JsonToken.PropertyName ? (string?)reader.Value : null;
            }
        }
        catch (JsonException)
        {
            // Clients cannot read the rest either.
        }

        return true;
    }

    private static bool TryReadDocument(byte[] content, ShownItems items)
    {
        try
        {
            DocumentStream.Decode(content, out var records);

            // A few bytes can announce a list of any length, so its length is compared with the size of the file.
            if (records.Values.OfType<SZArrayRecord<SerializationRecord>>().Sum(list => (long)list.Length) > content.Length)
                return false;

            List<ClassRecord> objects = [.. records.Values.OfType<ClassRecord>()];
            MovieClips.Read(objects, items);
            return objects.TrueForAll(element => TryReadElement(element, items));
        }
        catch (Exception problem) when (problem is SerializationException or IOException or DecoderFallbackException or NotSupportedException)
        {
            return true;
        }
    }

    private static bool TryReadElement(ClassRecord element, ShownItems items)
    {
        var name = element.TypeName.FullName;
        if (name == Avatar)
        {
            var player = items.Text(element, PlayerOfAvatar);
            items.Add(new ShownItem("", player));
            foreach (var animation in Animations.Select(element.Part).OfType<ClassRecord>())
            {
                if (items.Text(animation, "Name") is { } asset)
                    items.Add(asset, player);
            }

            return TryRead(element.Part("SerializedAvatar")?.Text(Packed) ?? "", WornAssets, player, items);
        }

        if (name == FormerGarment || name.EndsWith("ElementModel", StringComparison.Ordinal) || name.EndsWith("PropModel", StringComparison.Ordinal))
        {
            foreach (var member in Assets)
            {
                if (items.Text(element, member) is { } asset)
                    items.Add(asset);
            }
        }

        return true;
    }

    /// <summary>
    /// Reduces a key to the name of the item, because the game also finds art by its path, as "atlas[name]", and an animation as "art?animation".
    /// </summary>
    public static ShownItem Of(string asset)
    {
        var key = asset.IndexOf('?') is > 0 and var mark ? asset[..mark] : asset;
        var name = key[(key.LastIndexOfAny(['/', '\\', '[']) + 1)..].TrimEnd(']');
        foreach (var (beginning, ending) in Frames)
        {
            if (name.StartsWith(beginning, StringComparison.Ordinal) && name.EndsWith(ending, StringComparison.Ordinal))
                name = name[beginning.Length..^ending.Length];
        }

        return new ShownItem(name);
    }
}
