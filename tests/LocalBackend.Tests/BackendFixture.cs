namespace LocalBackend.Tests;

/// <summary>A backend of its own for each test. A test also fails for what has gone wrong in there without being asked to.</summary>
public abstract class BackendFixture(BackendSettings? settings = null) : IAsyncLifetime
{
    private readonly List<PlayerClient> players = [];

    private protected LocalBackendServer Backend { get; private set; } = null!;

    private protected BackendControl Control => Backend.Control;

    public virtual async Task InitializeAsync() => Backend = await LocalBackendServer.StartAsync(new() { Settings = settings ?? new() });

    public virtual async Task DisposeAsync()
    {
        players.ForEach(player => player.Dispose());
        var failures = Control.UnexpectedFailures;
        await Backend.DisposeAsync();
        Assert.Empty(failures);
    }

    private protected async Task<PlayerClient> Guest(string name) => Keep(await PlayerClient.Guest(Backend, name));

    private protected async Task<PlayerClient> Registered(string name) => Keep(await PlayerClient.Registered(Backend, name));

    private PlayerClient Keep(PlayerClient player)
    {
        players.Add(player);
        return player;
    }
}
