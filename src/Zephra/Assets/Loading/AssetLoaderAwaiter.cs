using System.Runtime.CompilerServices;

namespace Zephra.Assets;

/// <summary>Goes on where the await began, which for the main thread is the main thread.</summary>
public readonly struct AssetLoaderAwaiter<T>(IAssetLoader<T> loader) : INotifyCompletion
{
    private readonly IAssetLoader<T> loader = loader;

    public bool IsCompleted => loader.IsDone;

    /// <summary>Another thread than the main one may ask early and is held until the load has ended.</summary>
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
