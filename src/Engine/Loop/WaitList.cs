namespace Engine;

/// <summary>Tasks that one phase of the frame completes, in the order in which they were added.</summary>
internal sealed class WaitList
{
    private readonly List<Waiter?> waiters = [];

    public Task Add(Func<bool> isOver, CancellationToken token)
    {
        if (token.IsCancellationRequested)
            return Task.FromCanceled(token);

        var waiter = new Waiter(isOver, token);
        waiters.Add(waiter);
        return waiter.Task;
    }

    public void Run()
    {
        var count = waiters.Count;
        if (count == 0)
            return;

        for (var i = 0; i < count; i++)
        {
            // The entry is removed first, because the code after the wait runs at once and may add or cancel waits.
            if (waiters[i] is not { } waiter || !waiter.IsDue(out var outcome))
                continue;

            waiters[i] = null;
            waiter.End(outcome);
        }

        waiters.RemoveAll(waiter => waiter is null);
    }

    public void CancelAll()
    {
        var open = waiters.ToArray();
        waiters.Clear();
        foreach (var waiter in open)
            waiter?.TrySetCanceled();
    }

    private sealed class Waiter(Func<bool> isOver, CancellationToken token) : TaskCompletionSource
    {
        public bool IsDue(out Exception? failure)
        {
            failure = null;
            if (token.IsCancellationRequested)
                return true;

            try
            {
                return isOver();
            }
            catch (Exception e)
            {
                failure = e;
                return true;
            }
        }

        public void End(Exception? failure)
        {
            if (token.IsCancellationRequested)
                TrySetCanceled(token);
            else if (failure is not null)
                TrySetException(failure);
            else
                TrySetResult();
        }
    }
}
