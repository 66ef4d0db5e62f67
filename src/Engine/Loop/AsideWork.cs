namespace Engine;

/// <summary>Runs slow work, such as reading, decoding and painting, on one or two other threads, so that frames are not held up.</summary>
public static class AsideWork
{
    private static readonly SemaphoreSlim Places = new(Math.Clamp(Environment.ProcessorCount / 4, 1, 2));

    public static async Task<T> Run<T>(Func<T> work, CancellationToken token = default)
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
