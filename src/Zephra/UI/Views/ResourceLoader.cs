using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Loads assets for the object that it is on, and releases them when the object is destroyed.</summary>
public sealed class ResourceLoader : Component
{
    private readonly Dictionary<string, IAssetLoader> loaders = [];

    /// <summary>Loads an asset. Returns null on failure; the next call tries again.</summary>
    public async Task<T?> Load<T>(string address, [CallerFilePath] string callerFilePath = "")
        where T : class
    {
        if (!loaders.TryGetValue(address, out var known))
            loaders[address] = known = Managers.AssetManager.LoadAssetAsync<T>(address, callerFilePath);

        var loader = (IAssetLoader<T>)known;
        var asset = await loader;
        if (loader.Status == AssetLoaderStatus.Failed && loaders.GetValueOrDefault(address) == loader)
        {
            loaders.Remove(address);
            loader.Dispose();
        }

        return asset;
    }

    protected override void OnRemoved()
    {
        foreach (var loader in loaders.Values)
            loader.Dispose();
        loaders.Clear();
    }
}
