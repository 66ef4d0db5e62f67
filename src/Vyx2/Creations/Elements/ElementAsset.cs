using Zephra.Assets;

namespace Vyx2.Creations;

/// <summary>Holds the asset that an element shows, such as its picture or song.</summary>
internal sealed class ElementAsset<T>(string extension) : IDisposable
    where T : class
{
    private IAssetLoader<T>? loader;
    private TaskCompletionSource<T?>? arrival;

    /// <summary>Releases the former asset and loads the one with a key. Returns null if there is none.</summary>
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

    /// <summary>Releases the asset. A load that is still running is cancelled, since a disposed loader never reports that it has ended.</summary>
    public void Dispose()
    {
        loader?.Dispose();
        loader = null;
        arrival?.TrySetCanceled();
    }
}
