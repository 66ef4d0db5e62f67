namespace LocalBackend.Net;

/// <summary>Runs work that keeps a processor busy for long. It runs only a little at a time, on threads that serve no players.</summary>
internal sealed class CostlyWork : IDisposable
{
    private readonly SemaphoreSlim places = new(AtOnce);

    public static int AtOnce { get; } = Math.Clamp(Environment.ProcessorCount / 4, 1, 2);

    /// <summary>Waits for a free place and runs the work, in the order of the requests.</summary>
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
