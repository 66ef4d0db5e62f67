namespace LocalBackend.Net;

/// <summary>Does what keeps a processor busy for long: little at a time, and never on the threads that serve all players.</summary>
internal sealed class CostlyWork : IDisposable
{
    private readonly SemaphoreSlim places = new(AtOnce);

    public static int AtOnce { get; } = Math.Clamp(Environment.ProcessorCount / 4, 1, 2);

    /// <summary>Whoever came first is served first.</summary>
    public async Task<T> Run<T>(Func<T> work)
    {
        await places.WaitAsync();
        try
        {
            return await Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        finally
        {
            places.Release();
        }
    }

    public void Dispose() => places.Dispose();
}
