namespace LocalBackend.Core;

/// <summary>Copies the state on each new day on which somebody plays, while all go on playing.</summary>
internal sealed class DailyCopies : IAsyncDisposable
{
    private readonly Lock gate = new();
    private readonly Backend backend;
    private DateOnly lastDay;
    private Task copying = Task.CompletedTask;

    /// <summary>The start has made a copy too.</summary>
    public DailyCopies(Backend backend)
    {
        this.backend = backend;
        lastDay = Today;
        backend.Workers.Add(this);
    }

    private DateOnly Today => DateOnly.FromDateTime(backend.Clock.Now.LocalDateTime);

    /// <summary>May be called before every request.</summary>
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
