using System.Collections.Concurrent;
using System.Security.Cryptography;
using SkiaSharp;

namespace Engine;

/// <summary>
/// Keeps what pictures and sounds have been decoded to, where programs begin again and again in one process, as in tests.
/// It holds only types that copies of the engine have in common.
/// </summary>
internal sealed class DecodedContent
{
    private readonly ConcurrentDictionary<string, object> entries;

    private DecodedContent(ConcurrentDictionary<string, object> entries) => this.entries = entries;

    /// <summary>None, unless the process has a store of this name in its data.</summary>
    public static DecodedContent? Shared { get; } =
        AppDomain.CurrentDomain.GetData("Engine.DecodedContent") is ConcurrentDictionary<string, object> entries ? new DecodedContent(entries) : null;

    /// <summary>Each gets a picture of his own, of pixels that all have in common.</summary>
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
