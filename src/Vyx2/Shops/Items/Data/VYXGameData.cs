using Newtonsoft.Json;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>The data of an item in the catalogue that only this game uses.</summary>
public sealed class VYXGameData
{
    [JsonProperty("Type")]
    [JsonConverter(typeof(StringArrayConverter))]
    public IReadOnlyList<string>? Types { get; init; }

    public string? AvatarProperty { get; init; }

    [JsonConverter(typeof(ColorsConverter))]
    public IReadOnlyList<Color>? Colors { get; init; }

    [JsonConverter(typeof(StringToBoolConverter))]
    public bool Loop { get; init; }

    [JsonConverter(typeof(StringToBoolConverter))]
    public bool Vector { get; init; }

    [JsonConverter(typeof(StringToBoolConverter))]
    public bool Tiled { get; init; }

    [JsonConverter(typeof(StringToBoolConverter))]
    public bool Dark { get; init; }

    public string? GradientType { get; init; }

    /// <summary>The initial font of a text item, as an index into the text element's table of fonts. Style and background are indexes too.</summary>
    public int Font { get; init; }

    public int Style { get; init; }

    public int Background { get; init; }
}
