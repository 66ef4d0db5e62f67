using Crowd;

namespace Benchmarks;

/// <summary>A player among others, while one more asks the backend for too much.</summary>
internal sealed class GreedyBenchmark : GameBenchmark
{
    private const double Minutes = 1;

    public static void Run() => Run("greedy", new Town(), others: 50);

    /// <summary>Half of those are online who have made 15,000 works in a year.</summary>
    public static void InOldTown() => Run("greedy in an old town", new Town(makeOld: OldTown.MakeGroup), others: 24);

    private static void Run(string title, Town town, int others)
    {
        using (town)
            Surfaces.InMemory(title, OptionsIn(town.Data), (_, _) => new GreedyBenchmark().Measure(title, town, others));
    }

    private void Measure(string title, Town town, int others)
    {
        SignIn(town.Backend, town.Player);
        var (_, here) = town.Fill(others, isOneGreedy: true, Minutes);
        Play(() => here.IsCompleted);
        here.GetAwaiter().GetResult();
        var calls = town.LongestCalls();
        Play(seconds: 5);
        Report.AtMost(100, Play(seconds: 50).Max(), "ms", $"{title}: longest frame while somebody asks for too much");
        Play(() => calls.IsCompleted);
        Report.AtMost(50, calls.GetAwaiter().GetResult(), "ms", $"{title}: 99 of 100 calls of the others");
    }
}
