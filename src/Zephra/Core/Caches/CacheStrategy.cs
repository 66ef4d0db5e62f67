/*
 * Returns the cached value while the base class finds it fresh; otherwise asks the source and lets
 * Store merge, keep or replace the result.
 */
namespace Zephra.Core;

public sealed class CacheStrategy<T>(ICache cache, Func<T> source) : CacheStrategyBase<T, CacheStrategy<T>>(cache)
{
    public T? GetValue(string key, string region) =>
        TryGetFresh(key, region, out var stale, out var fresh) ? fresh : Store(key, region, stale, source());
}
