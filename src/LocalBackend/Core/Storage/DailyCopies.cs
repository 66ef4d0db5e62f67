namespace LocalBackend.Core;

/// <summary>
/// Checks and copies the database once on each day on which somebody plays. Players can go on meanwhile. On the first day, the start of the backend has
/// done both, or has left them to this class.
/// </summary>
internal sealed class DailyCopies : IAsyncDisposable
{
    private readonly Lock gate = new();
    private readonly CancellationTokenSource end = new();
    private readonly Backend backend;
    private readonly TimeSpan checksAfter;
    private DateOnly lastDay;
    private Task working = Task.CompletedTask;

    /// <param name="backend">The backend, which has just opened its database.</param>
    /// <param name="checksAfter">How long the first check waits, so that the start of the game has the disk to itself.</param>
    public DailyCopies(Backend backend, TimeSpan checksAfter)
    {
        (this.backend, this.checksAfter) = (backend, checksAfter);
        lastDay = Today;
        backend.Workers.Add(this);
        if (backend.Database.IsUnchecked)
            working = Task.Run(CatchUp);
    }

    private DateOnly Today => DateOnly.FromDateTime(backend.Clock.Now.LocalDateTime);

    /// <summary>Starts a copy if a new day has begun. It may be called before every request.</summary>
    public void KeepUp()
    {
        lock (gate)
        {
            if (Today == lastDay)
                return;

            lastDay = Today;
            working = working.ContinueWith(_ => Check(backend.Database.CheckAndCopy), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        }
    }

    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync();
        await working;
        end.Dispose();
    }

    private async Task CatchUp()
    {
        backend.Database.KeepLastCopyForLater();
        await Task.Delay(checksAfter, end.Token).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        Check(() => backend.Database.IsSound(end.Token));
    }

    private void Check(Func<bool> isSound) => backend.Faults.Watch("The check of the state", () =>
    {
        if (!isSound())
            backend.Faults.Damage.TrySetResult();
    });
}
