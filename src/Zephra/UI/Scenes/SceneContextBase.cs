using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>Where a scene begins. Each scene that the scene manager loads has one at its root; a scene without code has just this.</summary>
public class SceneContextBase : Component
{
    private readonly AssetLoaderGroup assetLoaderGroup = new();

    /// <summary>What the scene was loaded with.</summary>
    public SceneContextData? SceneContextData { get; internal set; }

    public string? SceneName => SceneContextData?.SceneName;

    /// <summary>Whether the player has arrived.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>What the scene does before it shows, after its preloaded assets are there.</summary>
    protected ProcessQueue InitializationQueue { get; } = new();

    /// <summary>Ends when the scene can show itself.</summary>
    internal async Task Initialize(CancellationToken ct)
    {
        OnInitialize();
        InitializationQueue.Prepend(new ProcessAwaitAssetLoaderGroup(assetLoaderGroup));
        var ready = new TaskCompletionSource<bool>();
        InitializationQueue.Run(_ => ready.TrySetResult(true), _ => ready.TrySetResult(false));
        try
        {
            if (!await ready.Task.WaitAsync(ct))
                throw new InvalidOperationException((InitializationQueue.GetCurrent() as ProcessEnqueueable)?.FailReason ?? "A step has failed.");
        }
        finally
        {
            InitializationQueue.Dispose();
        }
    }

    /// <summary>Adds steps to the queue and asks for assets.</summary>
    protected virtual void OnInitialize()
    {
    }

    protected internal virtual void OnLoaded()
    {
    }

    /// <summary>Called when the scene is gone, and its objects with it.</summary>
    protected internal virtual void OnUnloaded()
    {
    }

    /// <summary>Called when the scene has to go before the player has seen it.</summary>
    protected internal virtual void OnLoadedFailed()
    {
    }

    /// <summary>Keeps an asset in memory for as long as the scene is there. Called in <see cref="OnInitialize"/> at the latest.</summary>
    protected void PreloadAsset<T>(string key, [CallerFilePath] string callerFilePath = "")
        where T : class => assetLoaderGroup.Add(Managers.AssetManager.LoadAssetAsync<T>(key, callerFilePath));

    /// <inheritdoc cref="PreloadAsset{T}"/>
    protected void PreloadAssets<T>(IEnumerable<string> keys, [CallerFilePath] string callerFilePath = "")
        where T : class
    {
        foreach (var key in keys)
            PreloadAsset<T>(key, callerFilePath);
    }

    protected override void OnRemoved() => assetLoaderGroup.Clear();
}
