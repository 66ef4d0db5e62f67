namespace LocalBackend.Core;

/// <summary>Copies the database once on each day on which somebody plays. Players can go on meanwhile.</summary>
internal sealed class DailyCopies : IAsyncDisposable
{
    private readonly Lock gate = new();
    private readonly Backend backend;
    private DateOnly lastDay;
    private Task copying = Task.CompletedTask;

    /// <summary>The first copy is made on the next day, because the start of the backend makes one itself.</summary>
    public DailyCopies(Backend backend)
    {
        this.backend = backend;
        lastDay = Today;
        backend.Workers.Add(this);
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
            copying = copying.ContinueWith(_ => backend.Database.KeepCopy(), CancellationToken.None, TaskContinuationOptions.LongRunning, TaskScheduler.Default);
        }
    }

    public async ValueTask DisposeAsync() => await copying;
}
