using System.Runtime.CompilerServices;
using Zephra.Assets;

namespace Zephra.UI;

/// <summary>The entry point of a scene. Every scene that the scene manager loads needs one on a root object; override it to add code.</summary>
public class SceneContextBase : Component
{
    private readonly AssetLoaderGroup assetLoaderGroup = new();

    /// <summary>The description that the scene was loaded with.</summary>
    public SceneContextData? SceneContextData { get; internal set; }

    public string? SceneName => SceneContextData?.SceneName;

    /// <summary>Whether the change to the scene is complete.</summary>
    public bool IsLoaded { get; internal set; }

    /// <summary>The steps that run before the scene is shown, after its preloaded assets are available.</summary>
    protected ProcessQueue InitializationQueue { get; } = new();

    /// <summary>Prepares the scene, and ends when it is ready to be shown.</summary>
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

    /// <summary>Override it to add steps to the queue and to preload assets.</summary>
    protected virtual void OnInitialize()
    {
    }

    protected internal virtual void OnLoaded()
    {
    }

    /// <summary>Called after the scene and its objects were unloaded.</summary>
    protected internal virtual void OnUnloaded()
    {
    }

    /// <summary>Called if the scene is given up before the player has seen it.</summary>
    protected internal virtual void OnLoadedFailed()
    {
    }

    /// <summary>Keeps an asset in memory as long as the scene exists. Call it in <see cref="OnInitialize"/> at the latest.</summary>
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
