using Crowd;

namespace Benchmarks;

/// <summary>Starts the real program for a player who was there before.</summary>
internal sealed class ReturnBenchmark : GameBenchmark
{
    private const int Rounds = 3;

    public static void Run() => Run("return", new Town());

    /// <summary>He was there on 300 evenings, and has made 450 works.</summary>
    public static void AfterYear() => Run("return after a year", new Town(makeOld: OldTown.MakeHome));

    private static void Run(string title, Town town)
    {
        using (town)
        {
            Surfaces.InMemory(title, OptionsIn(town.Data), (_, _) => new ReturnBenchmark().SignIn(town.Backend, town.Player));
            town.CloseBackend();
            if (Enumerable.Range(0, Rounds).Select(_ => StartBenchmark.Start(town.Data)).Order().ElementAt(Rounds / 2) is { } seconds)
                Report.AtMost(4, seconds, "s", $"{title}: from the start until he stands in his room");
            else
                Console.WriteLine($"{title}: the program does not get ready on this machine");
        }
    }
}
