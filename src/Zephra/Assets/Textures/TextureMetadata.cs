using Engine.Drawing;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>The size, format and checksum of a cached picture, whose own file contains only pixels.</summary>
internal sealed class TextureMetadata
{
    public string FormatAsString { get; set; } = "";

    public int Height { get; set; }

    public int Width { get; set; }

    /// <summary>Detects damaged files: after a power cut a file may have its full length but contain only zeros.</summary>
    public string Checksum { get; set; } = "";

    [JsonIgnore, NotAuthored]
    public TextureFormat Format
    {
        get => Enum.TryParse<TextureFormat>(FormatAsString, out var format) ? format : TextureFormat.Alpha8;
        set => FormatAsString = value.ToString();
    }

    public bool IsValid() => Format != TextureFormat.Alpha8 && Height >= 1 && Width >= 1;
}
