namespace Zephra.Shops;

internal static class CacheExtensions
{
    /// <summary>What a cache holds for some ids and which of them it lacks, each once and in their order.</summary>
    public static (List<T> Found, List<string> Missing) Split<T>(this Dictionary<string, T> cache, IEnumerable<string> ids)
    {
        var byPresence = ids.Distinct().ToLookup(cache.ContainsKey);
        return ([.. byPresence[true].Select(id => cache[id])], [.. byPresence[false]]);
    }
}
