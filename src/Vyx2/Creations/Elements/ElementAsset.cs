using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>Keeps the one asset that an element shows, by the key that its document names.</summary>
internal sealed class ElementAsset<T>(string extension) : IDisposable
    where T : class
{
    private IAssetLoader<T>? loader;
    private TaskCompletionSource<T?>? arrival;

    /// <summary>Lets go of the former asset. Null for a key that names nothing.</summary>
    public Task<T?> Load(string? key)
    {
        Dispose();
        if (string.IsNullOrEmpty(key))
            return Task.FromResult<T?>(null);

        var waiting = arrival = new TaskCompletionSource<T?>();
        loader = Managers.AssetManager.LoadAssetBlind<T>(key, extension);
        loader.Completed += done => waiting.TrySetResult(done.Result);
        return waiting.Task;
    }

    /// <summary>A disposed loader never ends, so whoever waits for it is cancelled.</summary>
    public void Dispose()
    {
        loader?.Dispose();
        loader = null;
        arrival?.TrySetCanceled();
    }
}
