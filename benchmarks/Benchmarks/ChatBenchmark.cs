/*
 * Signs up 200 residents at a local backend, lets them stroll until a 20-second token ends it, and
 * checks the 0.99 share of the heard lines against 50.
 */
using Crowd;
using LocalBackend;

namespace Benchmarks;

/// <summary>200 players walk, sit and talk in one backend on this machine.</summary>
internal static class ChatBenchmark
{
    /// <summary>
    /// Runs on the thread pool while the caller blocks until it ends.
    /// </summary>
    public static void Run() => Task.Run(async () =>
    {
        await using var backend = await LocalBackendServer.StartAsync();
        await using var crowd = new Gathering();
        await crowd.Enter(await Resident.SignUpMany(backend.Address, 200));
        using var end = new CancellationTokenSource(TimeSpan.FromSeconds(20));
        await crowd.Stroll(end.Token);
        Console.WriteLine($"chat: lines heard: {crowd.Lines} {Target.AtMost(50, crowd.Lines.Within(0.99))}");
    }).GetAwaiter().GetResult();
}
