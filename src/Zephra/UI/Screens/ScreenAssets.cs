using Zephra.Assets;

namespace Zephra.UI;

/// <summary>The files that a screen needs before it can be built: its layout, the patches for it, and what the screen itself asks for.</summary>
internal sealed class ScreenAssets(Action<string, string?> report)
{
    private IAssetLoader<TextAsset>? layout;
    private AssetLoaderGroup patches = new();

    public AssetLoaderGroup Dependencies { get; private set; } = new();

    public void AddDependency<T>(string assetKey)
        where T : class => Add<T>(Dependencies, assetKey, "Failed to load dependency");

    public void AddPatch(string assetKey) => Add<TextAsset>(patches, assetKey, "Failed to load patch");

    /// <summary>Gives null where the screen has let go of its files meanwhile, or loads another layout.</summary>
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

    /// <summary>A group that has failed stays so, and a new load needs new ones.</summary>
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
