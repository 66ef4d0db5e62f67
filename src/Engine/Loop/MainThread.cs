using System.Collections.Concurrent;

namespace Engine;

/// <summary>Runs work posted by other threads, and the code after awaits, on the main thread during a frame.</summary>
internal sealed class MainThread : SynchronizationContext, IDisposable
{
    private const int MostInOneGo = 10_000;

    private readonly ConcurrentQueue<(SendOrPostCallback Work, object? State)> queue = new();
    private readonly ManualResetEventSlim arrived = new(false, spinCount: 0);
    private readonly int threadId = Environment.CurrentManagedThreadId;

    public override void Post(SendOrPostCallback d, object? state)
    {
        queue.Enqueue((d, state));
        arrived.Set();
    }

    public override void Send(SendOrPostCallback d, object? state)
    {
        if (Environment.CurrentManagedThreadId == threadId)
        {
            d(state);
            return;
        }

        using var done = new ManualResetEventSlim(false);
        Post(_ =>
        {
            try
            {
                d(state);
            }
            finally
            {
                done.Set();
            }
        }, null);
        done.Wait();
    }

    public override SynchronizationContext CreateCopy() => this;

    /// <summary>Runs the posted work in its order. What <paramref name="longest"/> leaves no time for waits for the next call.</summary>
    /// <param name="time">Measures the work; without one there is no limit.</param>
    /// <returns>How long the work took.</returns>
    public TimeSpan Drain(TimeProvider? time, TimeSpan longest)
    {
        arrived.Reset();
        var start = time?.GetTimestamp() ?? 0;
        var taken = TimeSpan.Zero;
        for (var i = 0; i < MostInOneGo && taken < longest && queue.TryDequeue(out var item); i++)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }

            taken = time?.GetElapsedTime(start) ?? TimeSpan.Zero;
        }

        if (!queue.IsEmpty)
            arrived.Set();
        return taken;
    }

    public bool WaitForWork(TimeSpan longest) => arrived.Wait(longest);

    public void Dispose() => queue.Clear();
}
