using Engine.Drawing;
using Newtonsoft.Json;

namespace Zephra.Assets;

/// <summary>What the pixels of a kept picture do not say of themselves.</summary>
internal sealed class TextureMetadata
{
    public string FormatAsString { get; set; } = "";

    public int Height { get; set; }

    public int Width { get; set; }

    /// <summary>After a power cut a file may have its length and nothing but zeros.</summary>
    public string Checksum { get; set; } = "";

    [JsonIgnore, NotAuthored]
    public TextureFormat Format
    {
        get => Enum.TryParse<TextureFormat>(FormatAsString, out var format) ? format : TextureFormat.Alpha8;
        set => FormatAsString = value.ToString();
    }

    public bool IsValid() => Format != TextureFormat.Alpha8 && Height >= 1 && Width >= 1;
}
