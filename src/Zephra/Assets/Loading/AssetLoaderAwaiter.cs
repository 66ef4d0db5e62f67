using System.Runtime.CompilerServices;

namespace Zephra.Assets;

/// <summary>Lets code await a loader. The code goes on in the context where the await began; on the main thread it stays there.</summary>
public readonly struct AssetLoaderAwaiter<T>(IAssetLoader<T> loader) : INotifyCompletion
{
    private readonly IAssetLoader<T> loader = loader;

    public bool IsCompleted => loader.IsDone;

    /// <summary>Blocks the calling thread if the load has not ended yet. Only background threads may call this early.</summary>
    public T? GetResult()
    {
        var spinner = default(SpinWait);
        while (!loader.IsDone)
            spinner.SpinOnce();
        return loader.Result;
    }

    public void OnCompleted(Action continuation)
    {
        var context = IsCompleted ? null : SynchronizationContext.Current;
        if (context is null)
            loader.Completed += _ => continuation();
        else
            loader.Completed += _ => context.Post(static next => ((Action)next!)(), continuation);
    }
}
