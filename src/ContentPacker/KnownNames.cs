namespace ContentPacker;

/// <summary>All names of a kind. An error message lists those that a misspelt name may have meant.</summary>
internal sealed class KnownNames(string kind, IEnumerable<string> names)
{
    private const int MostToList = 40;

    private readonly HashSet<string> names = [.. names];

    public bool Has(string name) => names.Contains(name);

    /// <summary>Refuses a name that there is not, and tells at which place it stands.</summary>
    public void Need(string name, SourceValue place)
    {
        if (!Has(name))
            throw place.Slip(Miss(name));
    }

    private string Miss(string name)
    {
        var letters = PairsOf(name);
        return names.Count <= MostToList
            ? $"There is no {kind} \"{name}\". There are {string.Join(", ", names)}."
            : $"There is no {kind} \"{name}\". The nearest are {string.Join(", ", names.OrderByDescending(other => PairsOf(other).Intersect(letters).Count() * 2f / (other.Length + name.Length)).Take(5))}.";
    }

    private static IEnumerable<string> PairsOf(string name) => Enumerable.Range(0, Math.Max(0, name.Length - 1)).Select(i => name.Substring(i, 2)).ToHashSet();
}
