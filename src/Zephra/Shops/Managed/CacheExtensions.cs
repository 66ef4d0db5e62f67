namespace Zephra.Shops;

internal static class CacheExtensions
{
    /// <summary>Splits ids into cached values and missing ids. Duplicates are removed; the order is kept.</summary>
    public static (List<T> Found, List<string> Missing) Split<T>(this Dictionary<string, T> cache, IEnumerable<string> ids)
    {
        var byPresence = ids.Distinct().ToLookup(cache.ContainsKey);
        return ([.. byPresence[true].Select(id => cache[id])], [.. byPresence[false]]);
    }
}
