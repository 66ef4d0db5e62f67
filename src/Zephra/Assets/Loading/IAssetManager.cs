using System.Runtime.CompilerServices;
using Engine.Drawing;

namespace Zephra.Assets;

/// <summary>
/// The one door to everything that is not beside the program. A load has begun when the call returns, and may have ended;
/// its asset stays until the loader is disposed.
/// </summary>
public interface IAssetManager
{
    /// <summary>Whether an asset that somebody has asked for has not come yet.</summary>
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

    /// <summary>Puts a copy of a template into the scene, which goes when the loader is disposed.</summary>
    IAssetLoader<SceneObject> LoadInstanceAsync(
        string key, Transform? parent = null, bool keepWorldSpace = false, [CallerFilePath] string callerFilePath = "");

    /// <summary>Loads what may stand in no catalogue, such as the things that players own.</summary>
    /// <param name="extension">One of <see cref="ZephraFileExtensions"/>.</param>
    IAssetLoader<T> LoadAssetBlind<T>(
        string key, string extension, string[]? dependencies = null, [CallerFilePath] string callerFilePath = "")
        where T : class;

    /// <summary>Shows a picture of a backend service. It is downloaded once and then kept on this machine.</summary>
    /// <param name="fileName">Says which picture it is: another picture needs another name.</param>
    IAssetLoader<Texture> LoadRawTexture(
        Func<Task<byte[]?>> downloadFunc, string fileName, [CallerFilePath] string callerFilePath = "");

    bool CanLoadAsset<T>(string key);
}
