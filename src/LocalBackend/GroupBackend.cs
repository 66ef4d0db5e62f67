using System.Diagnostics;
using Microsoft.Data.Sqlite;

namespace LocalBackend;

/// <summary>A backend that runs by itself and tells its console what happens.</summary>
internal sealed class GroupBackend(LocalBackendOptions options)
{
    /// <summary>A disk that damages the state twice within this time will not stop doing so.</summary>
    private static readonly TimeSpan Soon = TimeSpan.FromHours(1);

    /// <summary>Whether it does not serve anybody yet. The program can be ended then without an order.</summary>
    public bool IsStarting { get; private set; } = true;

    /// <summary>
    /// Runs until the end is ordered. When the state is found to be damaged the backend starts anew, because a start goes on from the last sound copy,
    /// and whatever players do before it would be lost.
    /// </summary>
    /// <returns>False if the backend could not start, or ends by itself because the damage comes back.</returns>
    public async Task<bool> Run(Task end)
    {
        long? lastDamage = null;
        while (true)
        {
            IsStarting = true;
            if (await Start() is not { } server)
                return false;

            IsStarting = false;
            await using (server)
                await Task.WhenAny(end, server.Damage);
            if (end.IsCompleted)
                return true;

            if (lastDamage is { } last && Stopwatch.GetElapsedTime(last) < Soon)
            {
                Console.Error.WriteLine($"The state was damaged twice within an hour, so the backend has ended. Copy {server.DataFolder} to another disk, and start it there with --data.");
                return false;
            }

            lastDamage = Stopwatch.GetTimestamp();
        }
    }

    private async Task<LocalBackendServer?> Start()
    {
        try
        {
            var server = await LocalBackendServer.StartAsync(options with { TellsOfRecovery = true });
            if (server.Recovery is var (damaged, restoredFrom))
                Console.Error.WriteLine($"The state was damaged and was kept as {damaged}. The backend {(restoredFrom is null ? "begins anew" : $"goes on from its copy of {restoredFrom:g}")}.");
            else if (server.IsNew)
                Console.WriteLine($"A new town begins, since {server.DataFolder} had none. If you have players already, press Ctrl+C and start with --data and their folder.");
            var build = File.ReadAllText(Path.Combine(options.ContentFolder, "buildnumber.txt")).Trim();
            Console.WriteLine($"The backend (build {build}) listens at {server.Address} and keeps its state in {server.DataFolder}. Ctrl+C ends it.");
            return server;
        }
        catch (Exception problem) when (problem is IOException or UnauthorizedAccessException or SqliteException)
        {
            Console.Error.WriteLine($"The backend cannot start at port {options.Port} with its state in {options.DataFolder}: {problem.Message}");
            return null;
        }
    }
}
