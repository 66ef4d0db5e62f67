using Microsoft.Data.Sqlite;

namespace LocalBackend;

/// <summary>A backend that runs by itself and tells its console what happens.</summary>
internal sealed class GroupBackend(LocalBackendOptions options)
{
    /// <summary>Whether it does not serve anybody yet. The program can be ended then without an order.</summary>
    public bool IsStarting { get; private set; } = true;

    /// <summary>
    /// Runs until the end is ordered. When the state is found to be damaged the backend starts anew, because a start goes on from the last sound copy,
    /// and whatever players do before it would be lost.
    /// </summary>
    /// <returns>False if the backend could not start.</returns>
    public async Task<bool> Run(Task end)
    {
        do
        {
            IsStarting = true;
            if (await Start() is not { } server)
                return false;

            IsStarting = false;
            await using (server)
                await Task.WhenAny(end, server.Damage);
        }
        while (!end.IsCompleted);

        return true;
    }

    private async Task<LocalBackendServer?> Start()
    {
        try
        {
            var server = await LocalBackendServer.StartAsync(options);
            if (server.Recovery is var (damaged, restoredFrom))
                Console.Error.WriteLine($"The state was damaged and was kept as {damaged}. The backend {(restoredFrom is null ? "begins anew" : $"goes on from its copy of {restoredFrom:g}")}.");
            Console.WriteLine($"The backend listens at {server.Address} and keeps its state in {server.DataFolder}. Ctrl+C ends it.");
            return server;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or SqliteException)
        {
            Console.Error.WriteLine($"The backend cannot start at port {options.Port} with its state in {options.DataFolder}: {problem.Message}");
            return null;
        }
    }
}
