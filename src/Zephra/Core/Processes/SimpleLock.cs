namespace Zephra.Core;

/// <summary>Lets one asynchronous piece of work in at a time, in the order of arrival. For the main thread only.</summary>
/// <remarks>Wait before the try whose finally releases: a release always removes the present holder.</remarks>
public sealed class SimpleLock
{
    private readonly LinkedList<object> queue = [];

    /// <summary>Ends when the caller holds the lock, which a free lock gives even to a cancelled token.</summary>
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
