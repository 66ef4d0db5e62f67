namespace Zephra.Core;

public static class CacheExtensions
{
    /// <summary>Answers from the cache, and from the source when the cache has nothing that is fresh and valid.</summary>
    public static CacheStrategy<T> FromSource<T>(this ICache cache, Func<T> source) => new(cache, source);

    public static CacheStrategyAsync<T> FromSource<T>(this ICache cache, Func<Task<T>> source) => new(cache, source);
}
