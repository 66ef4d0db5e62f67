using System.Collections;

namespace Zephra.Assets;

/// <summary>One load of an asset. Whoever asked for it disposes it when the asset is no longer shown or used.</summary>
/// <remarks>A loader that is disposed before the load has ended never completes. A coroutine can yield a loader to wait for it.</remarks>
public interface IAssetLoader : IDisposable, IEnumerator
{
    /// <summary>A handler that is added after the load has ended is called at once.</summary>
    event Action<IAssetLoader> Completed;

    string? Key { get; }

    bool IsDone { get; }

    AssetLoaderStatus Status { get; }

    /// <summary>Empty unless the load has failed.</summary>
    string ErrorMessage { get; }
}

public interface IAssetLoader<T> : IAssetLoader
{
    /// <summary>A handler that is added after the load has ended is called at once.</summary>
    new event Action<IAssetLoader<T>> Completed;

    /// <summary>Null until the load has succeeded.</summary>
    T? Result { get; }

    /// <summary>Lets code await the result, which is null after a failure.</summary>
    AssetLoaderAwaiter<T> GetAwaiter();
}
