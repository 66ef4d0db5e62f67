namespace Engine;

/// <summary>Runs slow work, such as reading, decoding and painting, on one or two other threads, so that frames are not held up.</summary>
public static class AsideWork
{
    private static readonly SemaphoreSlim Places = new(Math.Clamp(Environment.ProcessorCount / 4, 1, 2));

    /// <summary>However quickly the work ends, the code that waits for it continues only after the present call has returned.</summary>
    public static async Task<T> Run<T>(Func<T> work, CancellationToken token = default) =>
        await RunInPlace(work, token).ConfigureAwait(ConfigureAwaitOptions.ContinueOnCapturedContext | ConfigureAwaitOptions.ForceYielding);

    private static async Task<T> RunInPlace<T>(Func<T> work, CancellationToken token)
    {
        await Places.WaitAsync(token).ConfigureAwait(false);
        try
        {
            return await Task.Run(work, token).ConfigureAwait(false);
        }
        finally
        {
            Places.Release();
        }
    }
}
