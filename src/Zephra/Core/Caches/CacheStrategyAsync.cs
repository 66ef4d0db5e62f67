namespace Zephra.Core;

public sealed class CacheStrategyAsync<T>(ICache cache, Func<Task<T>> source) : CacheStrategyBase<T, CacheStrategyAsync<T>>(cache)
{
    /// <summary>The value from the source is cached even if the caller cancels meanwhile.</summary>
    public async Task<T?> GetValueAsync(string key, string region, CancellationToken ct = default)
    {
        var value = TryGetFresh(key, region, out var stale, out var fresh) ? fresh : Store(key, region, stale, await source());
        ct.ThrowIfCancellationRequested();
        return value;
    }
}
