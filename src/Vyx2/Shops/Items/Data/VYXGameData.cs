using Newtonsoft.Json;
using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>What the catalogue tells of an item for this game alone.</summary>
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

    public string? GradientType { get; init; }

    /// <summary>For a text: how it is written at first, as places in the tables of the text element.</summary>
    public int Font { get; init; }

    public int Style { get; init; }

    public int Background { get; init; }
}
