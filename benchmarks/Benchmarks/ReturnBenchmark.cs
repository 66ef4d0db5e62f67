namespace Benchmarks;

/// <summary>Starts the real program for a player who was there before.</summary>
internal sealed class ReturnBenchmark : GameBenchmark
{
    private const int Rounds = 3;

    public static void Run()
    {
        using var town = new Town();
        Surfaces.InMemory("return", OptionsIn(town.Data), (_, _) => new ReturnBenchmark().SignIn(town.Backend, town.Player));
        town.CloseBackend();
        if (Enumerable.Range(0, Rounds).Select(_ => StartBenchmark.Start(town.Data)).Order().ElementAt(Rounds / 2) is { } seconds)
            Report.AtMost(4, seconds, "s", "return: from the start until he stands in his room");
        else
            Console.WriteLine("return: the program does not get ready on this machine");
    }
}
