/*
 * Turns each kind of request into a CatalogAssetLoader by pairing a key with the strategy that
 * handles it. The load starts as soon as the loader is made, and the caller must dispose the
 * loader to release the asset. The caller's path goes along to name the owner in log messages.
 */
using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>Loads assets that the catalogue lists, assets in bundles of their own, and pictures of the backend's services.</summary>
public sealed class CatalogAssetManager : IAssetManager
{
    public bool IsLoading => AssetCatalogue.Instance.IsLoading;

    public Task InitializeAsync(IAssetManagerConfig config, CancellationToken ct)
    {
        AssetCatalogue.Instance.Add(new RawTextureLocator());
        // Not awaited, so start-up does not wait for the cache.
        _ = TextureCache.MakeRoom();
        return config.InitializeAsync(ct);
    }

    /// <summary>
    /// Nothing to do here: each loader holds its own asset until it is disposed.
    /// </summary>
    public void Reset()
    {
    }

    public IAssetLoader<T> LoadAssetAsync<T>(string key, string callerFilePath)
        where T : class => new CatalogAssetLoader<T, object>(key, new CatalogLoadSingleStrategy<T>(), callerFilePath);

    public IAssetLoader<IReadOnlyList<T>> LoadAssetsAsync<T>(IList<string> keys, string callerFilePath)
        where T : class => new CatalogAssetLoader<IReadOnlyList<T>, IList<string>>(keys, new CatalogLoadMultipleStrategy<T>(), callerFilePath);

    public IAssetLoader<T> LoadAssetAsync<T>(AssetReference reference, string callerFilePath)
        where T : class => LoadAssetAsync<T>(reference.RuntimeKey, callerFilePath);

    public IAssetLoader<SceneObject> LoadInstanceAsync(string key, Transform? parent, bool keepWorldSpace, string callerFilePath) =>
        new CatalogAssetLoader<SceneObject, CatalogInstantiateData>(
            new CatalogInstantiateData(key, parent, keepWorldSpace), new CatalogInstantiateStrategy(), callerFilePath);

    public IAssetLoader<T> LoadAssetBlind<T>(string key, string extension, string[]? dependencies, string callerFilePath)
        where T : class => new CatalogAssetLoader<T, CatalogLoadBlindData>(
            new CatalogLoadBlindData(key, extension, dependencies), new CatalogLoadBlindStrategy<T>(), callerFilePath);

    /// <summary>
    /// The key is an object, not text, and CatalogueLocator finds nothing for such keys. This
    /// therefore relies on the locator that InitializeAsync adds.
    /// </summary>
    public IAssetLoader<Texture> LoadRawTexture(Func<Task<byte[]?>> downloadFunc, string fileName, string callerFilePath) =>
        new CatalogAssetLoader<Texture, object>(
            new RawTextureData(downloadFunc, fileName), new CatalogLoadSingleStrategy<Texture>(), callerFilePath);

    /// <summary>
    /// The answer depends on the key alone, not on T.
    /// </summary>
    public bool CanLoadAsset<T>(string key) => AssetCatalogue.Instance.HasLocation(key);
}
