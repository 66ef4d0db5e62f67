using Plays;

namespace Monkey;

/// <summary>Ends the days: one while they play, and the next while they stand still, so that it can be told what each has to find in the morning.</summary>
internal sealed class Midnight(Town town, Random chance)
{
    private const int MostFinds = 60;

    private static readonly TimeSpan ShortlyBefore = TimeSpan.FromSeconds(3);

    private IReadOnlyDictionary<string, IReadOnlyList<string>> leftovers = new Dictionary<string, IReadOnlyList<string>>();

    /// <summary>The days after which something in the town has changed.</summary>
    public SortedSet<string> Changes { get; } = [];

    /// <summary>Some close the game until a later evening, and the machines of the others sleep. All have found something by then.</summary>
    /// <returns>When that evening ends.</returns>
    public DateTimeOffset Approach(IEnumerable<Ape> apes)
    {
        var (away, evening) = (apes.Where(_ => chance.Next(2) == 0).ToList(), TimeSpan.FromSeconds(chance.Next(10, 50)));
        away.ForEach(ape => ape.Remember("closes the game").ClosesTheGame());
        Advance(evening, ofChange: chance.Next(4) > 0);
        foreach (var ape in apes)
            town.Backend.Reward(ape.ProfileId, pompoms: chance.Next(MostFinds));
        away.ForEach(ape => ape.Remember("comes back in the evening").StartsTheGame());
        return town.Backend.Now + evening;
    }

    public void Pass(IEnumerable<Ape> apes)
    {
        Advance(ShortlyBefore, ofChange: chance.Next(2) == 0);
        leftovers = town.Backend.EndDay(apes.Select(ape => ape.ProfileId));
        if (chance.Next(2) == 0)
            town.RestartBackend();
    }

    /// <summary>What he has earned and not claimed has to wait for him once, and so has the worth of his finds.</summary>
    /// <returns>A complaint, or none.</returns>
    public string? Audit(Ape ape)
    {
        var (id, due) = (ape.ProfileId, InWords(leftovers[ape.ProfileId]));
        return ape.Player.Persists(() => InWords(town.Backend.LeftoversOf(id)) is var found && found != due ? $"finds [{found}] in the morning instead of [{due}]" : null);
    }

    private static string InWords(IEnumerable<string> leftovers) => string.Join(", ", leftovers.Order());

    private void Advance(TimeSpan before, bool ofChange)
    {
        town.Backend.AdvanceToMidnight(before, ofChange);
        if (town.Backend.ChangesTomorrow)
            Changes.Add($"{town.Backend.Now:yyyy-MM-dd}");
    }
}
