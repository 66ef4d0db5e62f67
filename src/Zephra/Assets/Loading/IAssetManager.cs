using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>
/// Loads everything that is not installed with the program. Each call starts its load at once, and the load may have ended when the
/// call returns. The asset stays until the loader is disposed.
/// </summary>
public interface IAssetManager
{
    /// <summary>Whether any requested asset is still loading.</summary>
    bool IsLoading => false;

    Task InitializeAsync(IAssetManagerConfig config, CancellationToken ct);

    void Reset();

    /// <summary>Loads an asset by one of its keys in the catalogue.</summary>
    IAssetLoader<T> LoadAssetAsync<T>(string key, [CallerFilePath] string callerFilePath = "")
        where T : class;

    /// <summary>Loads all assets that have one of the keys or labels.</summary>
    IAssetLoader<IReadOnlyList<T>> LoadAssetsAsync<T>(IList<string> keys, [CallerFilePath] string callerFilePath = "")
        where T : class;

    IAssetLoader<T> LoadAssetAsync<T>(AssetReference reference, [CallerFilePath] string callerFilePath = "")
        where T : class;

    /// <summary>Puts a copy of a template into the scene. Disposing the loader destroys the copy.</summary>
    IAssetLoader<SceneObject> LoadInstanceAsync(
        string key, Transform? parent = null, bool keepWorldSpace = false, [CallerFilePath] string callerFilePath = "");

    /// <summary>Loads an asset that the catalogue may not list, such as an item that players own.</summary>
    /// <param name="extension">One of <see cref="ZephraFileExtensions"/>.</param>
    IAssetLoader<T> LoadAssetBlind<T>(
        string key, string extension, string[]? dependencies = null, [CallerFilePath] string callerFilePath = "")
        where T : class;

    /// <summary>Loads a picture of a backend service. It is downloaded once and then kept on this machine.</summary>
    /// <param name="fileName">The picture's name in the cache. Each picture needs a name of its own.</param>
    IAssetLoader<Texture> LoadRawTexture(
        Func<Task<byte[]?>> downloadFunc, string fileName, [CallerFilePath] string callerFilePath = "");

    bool CanLoadAsset<T>(string key);
}
