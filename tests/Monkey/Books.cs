using Plays;

namespace Monkey;

/// <summary>Counts all that players own.</summary>
internal sealed class Books(Town town)
{
    private IReadOnlyDictionary<string, int> pieces = new Dictionary<string, int>();
    private IReadOnlyCollection<string> players = [];

    /// <summary>What cannot be used up only ever changes hands, unless its owner has given up his avatar.</summary>
    public string? AuditItems()
    {
        var (before, former) = (pieces, players);
        pieces = town.Backend.CountLastingItems();
        players = town.Backend.ProfileIds;
        if (former.Except(players).Any())
            return null;

        return before.Where(item => pieces.GetValueOrDefault(item.Key) < item.Value).Select(item => $"a piece of {item.Key} has vanished").FirstOrDefault();
    }
}
