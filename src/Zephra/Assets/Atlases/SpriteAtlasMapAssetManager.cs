/*
 * Wraps another asset manager and exchanges the keys of sprites that lie in an atlas.
 * InitializeAsync first prepares the inner manager and then fills the key map through it; later
 * requests by key look their sprite up in that map. Keys without a mapping and assets of other
 * types pass through unchanged.
 */
using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Passes each request on to another manager, but loads a sprite from an atlas if the content maps its key to one.</summary>
public sealed class SpriteAtlasMapAssetManager(IAssetManager assetManager) : IAssetManager
{
    private readonly Dictionary<string, string> atlasKeyMap = [];

    public bool IsLoading => assetManager.IsLoading;

    public async Task InitializeAsync(IAssetManagerConfig config, CancellationToken ct)
    {
        // Has to finish first, because the mappings are themselves assets that the inner manager
        // loads.
        await assetManager.InitializeAsync(config, ct);
        await LoadAtlasMappings(ct);
    }

    public void Reset()
    {
    }

    public IAssetLoader<T> LoadAssetAsync<T>(string key, string callerFilePath)
        where T : class => assetManager.LoadAssetAsync<T>(Map<T>(key), callerFilePath);

    /// <summary>Replaces mapped keys in the caller's own list.</summary>
    public IAssetLoader<IReadOnlyList<T>> LoadAssetsAsync<T>(IList<string> keys, string callerFilePath)
        where T : class
    {
        for (var i = 0; i < keys.Count; i++)
        {
            var mapped = Map<T>(keys[i]);
            // Writing only changed keys lets a read-only list through as long as none of its keys
            // is mapped.
            if (mapped != keys[i])
                keys[i] = mapped;
        }

        return assetManager.LoadAssetsAsync<T>(keys, callerFilePath);
    }

    /// <summary>
    /// A reference is passed on as it is, even for a sprite; only plain keys are mapped.
    /// </summary>
    public IAssetLoader<T> LoadAssetAsync<T>(AssetReference reference, string callerFilePath)
        where T : class => assetManager.LoadAssetAsync<T>(reference, callerFilePath);

    public IAssetLoader<SceneObject> LoadInstanceAsync(string key, Transform? parent, bool keepWorldSpace, string callerFilePath) =>
        assetManager.LoadInstanceAsync(key, parent, keepWorldSpace, callerFilePath);

    public IAssetLoader<T> LoadAssetBlind<T>(string key, string extension, string[]? dependencies, string callerFilePath)
        where T : class => assetManager.LoadAssetBlind<T>(key, extension, dependencies, callerFilePath);

    public IAssetLoader<Texture> LoadRawTexture(Func<Task<byte[]?>> downloadFunc, string fileName, string callerFilePath) =>
        assetManager.LoadRawTexture(downloadFunc, fileName, callerFilePath);

    public bool CanLoadAsset<T>(string key) => assetManager.CanLoadAsset<T>(Map<T>(key));

    /// <summary>
    /// The type must be exactly Sprite. A request for a Texture under the same key keeps that key.
    /// </summary>
    private string Map<T>(string key) => typeof(T) == typeof(Sprite) ? atlasKeyMap.GetValueOrDefault(key, key) : key;

    /// <summary>Reads which sprites lie in atlases. Content without atlases has no mappings, which is no error.</summary>
    private async Task LoadAtlasMappings(CancellationToken ct)
    {
        using var loader = assetManager.LoadAssetsAsync<SpriteAtlasMapping>([CatalogLabels.ATLAS_MAPPING]);
        // Waiting for IsDone lets ct end the wait, and a load without a result then counts as an
        // empty list below.
        await App.Loop.Until(() => loader.IsDone, ct);
        // If several mappings name the same key, the last one wins; Add would throw instead.
        foreach (var mapping in (loader.Result ?? []).SelectMany(asset => asset.Mappings))
            atlasKeyMap[mapping.Key] = mapping.AtlasKey;
    }
}
