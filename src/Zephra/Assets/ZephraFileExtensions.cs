namespace Zephra.Assets;

/// <summary>The file endings of assets that are loaded without a catalogue.</summary>
public static class ZephraFileExtensions
{
    public const string ASSET = "asset";
    public const string BYTES = "bytes";
    public const string JSON = "json";
    public const string PNG = "png";
    public const string TEMPLATE = "template";
    public const string TXT = "txt";
    public const string WAV = "wav";
}
