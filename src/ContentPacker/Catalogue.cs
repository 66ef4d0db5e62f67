/*
 * Collects bundles and their assets, one call of Add per bundle, until Write turns them into JSON.
 * The bundles are sorted by name, but the assets keep the order of the calls, so equal output
 * needs calls in an equal order.
 */
using System.Text.Json;

namespace ContentPacker;

/// <summary>Lists under which keys and labels each asset is asked for, and in which bundle it lies.</summary>
internal sealed class Catalogue
{
    private static readonly JsonSerializerOptions Form = new(JsonSerializerDefaults.Web) { Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    private readonly List<Asset> _assets = [];
    private readonly SortedDictionary<string, string> _bundles = new(StringComparer.Ordinal);

    private sealed record Asset(IReadOnlyList<string> Keys, IReadOnlyList<string> Labels, string Bundle, string File);

    public void Add(string bundle, string hash, IEnumerable<(string File, IReadOnlyList<string> Keys, IReadOnlyList<string> Labels)> assets)
    {
        // Throws if the bundle is already listed, before any of its assets are added.
        _bundles.Add(bundle, hash);
        _assets.AddRange(assets.Select(asset => new Asset(asset.Keys, asset.Labels, bundle, asset.File)));
    }

    public byte[] Write() => JsonSerializer.SerializeToUtf8Bytes(new { Bundles = _bundles, Assets = _assets }, Form);
}
