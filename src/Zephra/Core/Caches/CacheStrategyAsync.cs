namespace Zephra.Core;

public sealed class CacheStrategyAsync<T>(ICache cache, Func<Task<T>> source) : CacheStrategyBase<T, CacheStrategyAsync<T>>(cache)
{
    public async Task<T?> GetValueAsync(string key, string region) =>
        TryGetFresh(key, region, out var stale, out var fresh) ? fresh : Store(key, region, stale, await source());
}
