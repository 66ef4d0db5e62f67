namespace Plays;

/// <summary>The things and works that players have at this moment. Nothing may take them away while their owners, or the backend, are away.</summary>
/// <param name="town">Its backend has to run.</param>
/// <param name="owner">One player; all if there is none.</param>
internal sealed class Estate(Town town, string? owner = null)
{
    private readonly HashSet<(string Owner, string Id, string Kind)> before = [.. town.Backend.Possessions(owner)];

    /// <returns>A complaint, or none. Who has given up his account has given up all.</returns>
    public string? FindLoss()
    {
        var (now, players) = (town.Backend.Possessions(owner).ToHashSet(), town.Backend.ProfileIds);
        var lost = before.Where(one => !now.Contains(one) && players.Contains(one.Owner)).Select(one => one.Kind).ToList();
        return lost.Count == 0 ? null : $"Lost while nobody was there: {string.Join(", ", lost)}";
    }
}
