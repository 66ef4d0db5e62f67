namespace Zephra.Core;

public static class CacheExtensions
{
    /// <summary>Returns the cached value if there is a fresh and valid one; otherwise asks the source.</summary>
    public static CacheStrategy<T> FromSource<T>(this ICache cache, Func<T> source) => new(cache, source);

    public static CacheStrategyAsync<T> FromSource<T>(this ICache cache, Func<Task<T>> source) => new(cache, source);
}
