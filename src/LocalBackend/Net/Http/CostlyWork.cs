namespace LocalBackend.Net;

/// <summary>
/// Runs work that keeps a processor busy for long. It runs only a little at a time, on threads that serve no players. Those who have sent some take
/// turns, so that nobody waits for all the work of somebody else.
/// </summary>
internal sealed class CostlyWork
{
    private readonly Lock gate = new();
    private readonly Dictionary<string, Queue<TaskCompletionSource>> waiting = [];

    /// <summary>The senders of waiting work in the order of their turns.</summary>
    private readonly Queue<string> senders = [];
    private int freePlaces = AtOnce;

    public static int AtOnce { get; } = Math.Clamp(Environment.ProcessorCount / 4, 1, 2);

    /// <summary>Waits for the sender's turn and runs the work.</summary>
    public async Task<T> Run<T>(string sender, Func<T> work)
    {
        await TakePlace(sender);
        try
        {
            return await Task.Factory.StartNew(work, CancellationToken.None, TaskCreationOptions.LongRunning, TaskScheduler.Default);
        }
        finally
        {
            PassOn();
        }
    }

    private Task TakePlace(string sender)
    {
        lock (gate)
        {
            if (freePlaces > 0)
            {
                freePlaces--;
                return Task.CompletedTask;
            }

            if (!waiting.TryGetValue(sender, out var own))
            {
                waiting[sender] = own = [];
                senders.Enqueue(sender);
            }

            var turn = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            own.Enqueue(turn);
            return turn.Task;
        }
    }

    private void PassOn()
    {
        lock (gate)
        {
            if (!senders.TryDequeue(out var next))
            {
                freePlaces++;
                return;
            }

            var own = waiting[next];
            own.Dequeue().SetResult();
            if (own.Count > 0)
                senders.Enqueue(next);
            else
                waiting.Remove(next);
        }
    }
}
