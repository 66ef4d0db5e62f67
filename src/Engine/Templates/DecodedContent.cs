using System.Collections.Concurrent;
using System.Security.Cryptography;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Caches decoded pictures and sounds in processes that start the program many times, as tests do. Each
/// start may load its own copy of the engine, so the cache holds only types from outside the engine.
/// </summary>
internal sealed class DecodedContent
{
    private readonly ConcurrentDictionary<string, object> entries;

    private DecodedContent(ConcurrentDictionary<string, object> entries) => this.entries = entries;

    /// <summary>The cache of this process; null unless the process data contains a dictionary of this name.</summary>
    public static DecodedContent? Shared { get; } =
        AppDomain.CurrentDomain.GetData("Engine.DecodedContent") is ConcurrentDictionary<string, object> entries ? new DecodedContent(entries) : null;

    /// <summary>Returns a new picture object each time; all of them share the same pixels.</summary>
    public SKImage Picture(byte[] file, int longestSide, Func<SKImage> decode)
    {
        var (info, pixels) = ((SKImageInfo, SKData))entries.GetOrAdd($"{longestSide} {KeyOf(file)}", _ =>
        {
            using var picture = decode();
            var data = SKData.Create(picture.Info.BytesSize);
            picture.ReadPixels(picture.Info, data.Data, picture.Info.RowBytes, 0, 0);
            return (picture.Info, data);
        });
        return SKImage.FromPixels(info, pixels, info.RowBytes);
    }

    public float[] Sound(byte[] file, Func<float[]> render) => (float[])entries.GetOrAdd(KeyOf(file), _ => render());

    private static string KeyOf(byte[] file) => Convert.ToBase64String(SHA256.HashData(file));
}
