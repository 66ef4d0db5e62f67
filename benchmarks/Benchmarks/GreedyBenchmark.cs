namespace Benchmarks;

/// <summary>A player among fifty others, while one more asks the backend for too much. The program Crowd measures how long the others' requests take.</summary>
internal sealed class GreedyBenchmark : GameBenchmark
{
    private const int Others = 50;

    public static void Run()
    {
        using var town = new Town();
        Surfaces.InMemory("greedy", OptionsIn(town.Data), (_, _) => new GreedyBenchmark().Measure(town));
    }

    private void Measure(Town town)
    {
        SignIn(town.Backend, town.Player);
        var (_, here) = town.Fill(Others, isOneGreedy: true);
        Play(() => here.IsCompleted);
        here.GetAwaiter().GetResult();
        Play(seconds: 5);
        Report.AtMost(100, Play(seconds: 60).Max(), "ms", "greedy: longest frame while somebody asks for too much");
    }
}
