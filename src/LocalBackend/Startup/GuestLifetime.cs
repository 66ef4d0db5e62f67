namespace LocalBackend.Startup;

/// <summary>Leaves signals to the program that contains the backend. The default lifetime would catch them, but close only the sockets.</summary>
internal sealed class GuestLifetime : IHostLifetime
{
    public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

    public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
}
