/*
 * Measures the forest on 10 June in memory: the way into it, a frame while panning, and the memory
 * of the process.
 */
using Engine;

namespace Benchmarks;

/// <summary>The room in which a season puts up the most.</summary>
internal sealed class SeasonBenchmark : GameBenchmark
{
    public static void Run()
    {
        using var town = new Town("06-10 12:00");
        Surfaces.InMemory("season in memory", OptionsIn(town.Data), (_, title) => new SeasonBenchmark().Measure(title, town));
    }

    private void Measure(string title, Town town)
    {
        SignIn(town.Backend, town.Player);
        Report.AtMost(1.5, Enter("basic_forest"), "s", $"{title}: the way into its fullest room");
        // The frames just after arriving are left out of the panning figure.
        Play(seconds: 2);
        Report.AtMost(1000.0 / 60, Pan(), "ms", $"{title}: a frame there");
        Report.AtMost(600, Environment.WorkingSet / 1e6, "MB", $"{title}: memory");
    }
}
