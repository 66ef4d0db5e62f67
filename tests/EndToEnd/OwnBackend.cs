using LocalBackend;

namespace EndToEnd;

/// <summary>A backend for one test. Its awaits do not wait for the frames of the client.</summary>
internal sealed class OwnBackend(BackendSettings? settings = null) : IDisposable
{
    public LocalBackendServer Server { get; } = Task.Run(() => LocalBackendServer.StartAsync(new() { Settings = settings ?? new() })).GetAwaiter().GetResult();

    public void Dispose() => Task.Run(async () => await Server.DisposeAsync()).GetAwaiter().GetResult();
}
