/*
 * Finds the bundle and file behind an asset key or label. The constructor turns the catalogue into
 * two dictionaries, which are only read afterwards. Locate passes text keys to Find, which gives
 * one location for each matching entry, with the entry's bundle as the dependency to load first.
 */
using ContentFormat;

namespace Zephra.Assets;

/// <summary>Finds the assets that the catalogue of a repository lists.</summary>
internal sealed class CatalogueLocator : IResourceLocator
{
    private readonly Dictionary<string, BundleLocation> bundles;
    private readonly Dictionary<string, List<Entry>> byKey = [];

    public CatalogueLocator(string id, string baseUrl, Catalogue catalogue)
    {
        LocatorId = id;
        bundles = catalogue.Bundles.ToDictionary(
            bundle => bundle.Key, bundle => new BundleLocation($"{baseUrl}/bundles/{bundle.Key}.bundle", $"{bundle.Key}.bundle", bundle.Value));
        foreach (var asset in catalogue.Assets)
        {
            // The last key becomes the path, so an asset needs at least one key; a bundle that the
            // catalogue doesn't list throws here.
            var entry = new Entry(asset.File, asset.Keys[^1], bundles[asset.Bundle]);
            foreach (var key in asset.Keys.Concat(asset.Labels))
            {
                if (!byKey.TryGetValue(key, out var entries))
                    byKey[key] = entries = [];
                entries.Add(entry);
            }
        }
    }

    public string LocatorId { get; }

    public IEnumerable<BundleLocation> Bundles => bundles.Values;

    public bool Locate(object? key, Type type, out IReadOnlyList<ResourceLocation> locations)
    {
        locations = key is string text ? [.. Find(text, type)] : [];
        return locations.Count > 0;
    }

    private IEnumerable<ResourceLocation> Find(string key, Type type)
    {
        // A listed key with no entry of the wanted type gives nothing and is not tried as an atlas
        // part.
        if (byKey.TryGetValue(key, out var entries))
        {
            return entries.Where(entry => type == typeof(object) || App.Resources.CanHold(entry.File, type))
                .Select(entry => new BundledAssetLocation(entry.File, entry.Path, type, entry.Bundle));
        }

        // "atlas[sprite]" names a part of an asset.
        var part = key.IndexOf('[');
        // For "icons[key]" part is 5, which gives the atlas "icons" and the sprite "key"; "[key]"
        // gives 0 and is not split.
        return part > 0 && key[^1] == ']' && (type == typeof(Engine.Drawing.Sprite) || type == typeof(object))
            ? Find(key[..part], typeof(SpriteAtlas)).Select(atlas => new AtlasSpriteLocation(key[(part + 1)..^1], key, atlas))
            : [];
    }

    private sealed record Entry(string File, string Path, BundleLocation Bundle);
}
