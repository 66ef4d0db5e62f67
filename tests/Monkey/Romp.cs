using System.Collections.Concurrent;
using System.Diagnostics;
using LocalBackend;
using Plays;

namespace Monkey;

/// <summary>The run of one seed: rounds of nonsense on a bad line, and after each a look whether all is still in order.</summary>
internal sealed class Romp(int seed, int mostFindings)
{
    private const int StepsOfARound = 120;
    private const double Pace = 4;

    /// <summary>Until each answer of a slow line: a quarter of a second in the game.</summary>
    private static readonly TimeSpan Lag = TimeSpan.FromSeconds(0.25);

    private readonly ConcurrentDictionary<string, bool> findings = [];
    private readonly List<Ape> apes = [];

    public int Steps => apes.Sum(ape => ape.Steps);

    public IEnumerable<string> Screens => apes.SelectMany(ape => ape.Screens).Distinct();

    public IEnumerable<string> Log => apes.SelectMany(ape => ape.Player.Log);

    /// <summary>The days after which a season or festival has begun or ended.</summary>
    public IEnumerable<string> Changes { get; private set; } = [];

    public bool HasFindings => !findings.IsEmpty;

    /// <summary>The others stay on one day, in which more happens.</summary>
    private bool HasNights => int.IsEvenInteger(seed);

    /// <summary>The others play while nothing fails, when no screen may say that something went wrong.</summary>
    private bool HasMischief => seed % 3 != 0;

    /// <summary>The others have their answers before they can click again.</summary>
    private bool HasSlowLine => seed % 5 is 2 or 4;

    private bool IsOver => findings.Count >= mostFindings;

    public void Run(int steps, TimeSpan longest)
    {
        var settings = BackendSettings.ForPlayers with { GamePace = Pace / Town.UsualPace };
        var (town, chance) = (new Town(new LocalBackendOptions { Settings = settings }, greetsPlayers: true) { Pace = Pace }, new Random(seed));
        try
        {
            town.Backend.AdvanceClock(TimeSpan.FromDays(chance.Next(365)));
            apes.AddRange(Cast.Gather(town, chance, seed));
            var books = new Books(town);
            var mischief = new Mischief(town, new Random(chance.Next()));
            var (midnight, newDay) = (new Midnight(town, new Random(chance.Next())), new NewDay(town));
            Changes = midnight.Changes;
            var playing = Stopwatch.StartNew();
            while (Steps < steps && playing.Elapsed < longest && !IsOver)
            {
                if (HasNights)
                    mischief.Restart = midnight.Approach(apes);
                town.Backend.AnswerAfter(HasSlowLine ? Lag : TimeSpan.Zero);
                Each(ape => Frolic(ape, mischief));
                town.Backend.CancelOrderedFailures();
                Each(ape => Check(ape, ape.GetsBackToARoom() ?? ape.Player.Persists(ape.Player.FindLie)));
                if (HasNights)
                {
                    midnight.Pass(apes);
                    Each(ape =>
                    {
                        ape.EntersARoomAnew();
                        Check(ape, midnight.Audit(ape) ?? ape.GetsBackToARoom() ?? newDay.Inspect(ape.Player) ?? ape.Player.Persists(ape.Player.FindLie));
                    });
                }

                Check(apes[0], books.AuditItems() ?? town.BackendFailures.FirstOrDefault());
            }
        }
        finally
        {
            town.Close();
        }
    }

    private void Frolic(Ape ape, Mischief mischief)
    {
        for (var step = 0; step < StepsOfARound && !IsOver; step++)
        {
            if (HasMischief)
                mischief.Strike(ape);
            ape.Step();
            Check(ape, null);
        }
    }

    private void Each(Action<Ape> work) => Task.WaitAll(apes.Select(ape => Task.Factory.StartNew(
        () =>
        {
            try
            {
                work(ape);
            }
            catch (Xunit.Sdk.XunitException e)
            {
                Check(ape, e.Message);
            }
        },
        TaskCreationOptions.LongRunning)));

    private void Check(Ape ape, string? complaint)
    {
        foreach (var finding in ape.NewFaults().Append(complaint).OfType<string>())
        {
            if (findings.TryAdd(string.Concat(finding.Where(char.IsLetter).Take(300)), true))
                Console.WriteLine($"\n=== Seed {seed}, step {ape.Steps} of {ape.Player.Name} ({ape.Kind}): {finding}\n{ape.Account($"monkey-{seed}-{findings.Count}")}\n");
        }
    }
}
