using Zephra.Assets;

namespace Zephra.UI;

/// <summary>The files that must be loaded before a screen can be built: its layout, the patches for it, and its own dependencies.</summary>
internal sealed class ScreenAssets(Action<string, string?> report)
{
    private IAssetLoader<TextAsset>? layout;
    private AssetLoaderGroup patches = new();

    public AssetLoaderGroup Dependencies { get; private set; } = new();

    public void AddDependency<T>(string assetKey)
        where T : class => Add<T>(Dependencies, assetKey, "Failed to load dependency");

    public void AddPatch(string assetKey) => Add<TextAsset>(patches, assetKey, "Failed to load patch");

    /// <summary>Loads a layout; null if the screen has released its files or requested another layout meanwhile.</summary>
    public async Task<IAssetLoader<TextAsset>?> LoadLayout(string assetKey)
    {
        layout?.Dispose();
        var loader = layout = Managers.AssetManager.LoadAssetAsync<TextAsset>(assetKey);
        var done = new TaskCompletionSource();
        loader.Completed += _ => done.TrySetResult();
        await done.Task;
        return loader == layout ? loader : null;
    }

    public Task WhenPatchesAreDone() => WhenDone(patches);

    public Task WhenDependenciesAreDone() => WhenDone(Dependencies);

    /// <summary>Releases all files. The groups are replaced, because a group that has failed cannot be used again.</summary>
    public void Release()
    {
        Dependencies.Clear();
        patches.Clear();
        (Dependencies, patches) = (new AssetLoaderGroup(), new AssetLoaderGroup());
        layout?.Dispose();
        layout = null;
    }

    private static Task WhenDone(AssetLoaderGroup group)
    {
        var done = new TaskCompletionSource();
        group.Completed += _ => done.TrySetResult();
        return done.Task;
    }

    private void Add<T>(AssetLoaderGroup group, string assetKey, string error)
        where T : class
    {
        var loader = Managers.AssetManager.LoadAssetAsync<T>(assetKey);
        loader.Completed += done =>
        {
            if (done.Status == AssetLoaderStatus.Failed)
                report(error, $"{assetKey} [{done.ErrorMessage}]");
        };
        group.Add(loader);
    }
}
