namespace LocalBackend.Startup;

/// <summary>Leaves signals to the program that hosts the backend. The usual lifetime would swallow them and close only the sockets.</summary>
internal sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
