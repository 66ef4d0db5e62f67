namespace Zephra.Assets;

/// <summary>Reads and decodes on a few other threads, so that the frames keep theirs.</summary>
internal static class AsideWork
{
    private static readonly SemaphoreSlim Places = new(Math.Clamp(Environment.ProcessorCount / 2, 1, 4));

    public static async Task<T> Run<T>(Func<T> work)
    {
        await Places.WaitAsync().ConfigureAwait(false);
        try
        {
            return await Task.Run(work).ConfigureAwait(false);
        }
        finally
        {
            Places.Release();
        }
    }
}
