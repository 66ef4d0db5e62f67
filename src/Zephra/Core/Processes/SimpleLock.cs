namespace Zephra.Core;

/// <summary>A lock for asynchronous work on the main thread. Callers get it one at a time, in the order of their requests.</summary>
/// <remarks>Wait before the try block whose finally block releases the lock: a release always removes the present holder.</remarks>
public sealed class SimpleLock
{
    private readonly LinkedList<object> queue = [];

    /// <summary>Waits until the caller holds the lock. A caller gets a free lock even if the token is already cancelled.</summary>
    public async Task WaitAsync(CancellationToken ct = default)
    {
        var ticket = queue.AddLast(new object());
        while (queue.First != ticket)
        {
            try
            {
                await App.Loop.NextFrame(ct);
            }
            catch
            {
                if (ticket.List is not null)
                    queue.Remove(ticket);
                throw;
            }
        }
    }

    /// <summary>Waits for the lock, and holds it until the result is disposed.</summary>
    public async Task<Held> Hold(CancellationToken ct = default)
    {
        await WaitAsync(ct);
        return new Held(this);
    }

    public void Release()
    {
        if (queue.First is not null)
            queue.RemoveFirst();
    }

    public readonly struct Held(SimpleLock owner) : IDisposable
    {
        public void Dispose() => owner.Release();
    }
}
