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

    public void Drain()
    {
        arrived.Reset();
        for (var i = 0; i < MostInOneGo && queue.TryDequeue(out var item); i++)
        {
            try
            {
                item.Work(item.State);
            }
            catch (Exception e)
            {
                Log.Exception(e);
            }
        }

        if (!queue.IsEmpty)
            arrived.Set();
    }

    public bool WaitForWork(TimeSpan longest) => arrived.Wait(longest);

    public void Dispose() => queue.Clear();
}
