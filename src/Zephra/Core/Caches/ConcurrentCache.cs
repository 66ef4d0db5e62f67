/*
 * Keeps cached items in a concurrent dictionary under region and key together, so the same key can
 * exist in several regions. GetValue filters out expired items and records the access, while
 * GetItem returns whatever is stored and leaves both to its caller.
 */
using System.Collections.Concurrent;

namespace Zephra.Core;

public sealed class ConcurrentCache(ITimeService timeService) : ICache
{
    private readonly ConcurrentDictionary<(string Region, string Key), CachedItem> items = new();

    public T? GetValue<T>(string key, string region)
    {
        // An expired item counts as missing here but stays stored until it is replaced or removed.
        if (GetItem(key, region) is not { IsExpired: false } item)
            return default;

        item.LastAccessedUtc = timeService.GetSystemTime();
        return item.GetValue<T>();
    }

    /// <summary>
    /// Without a mode the item gets None, so it does not expire with time.
    /// </summary>
    public void SetValue(string key, object? value, string region) => SetItem(new CachedItem(key, region, value));

    public void SetValue(string key, object? value, string region, ExpirationMode expirationMode, TimeSpan timeout) =>
        SetItem(new CachedItem(key, region, value, expirationMode, timeout) { TimeService = timeService });

    public CachedItem? GetItem(string key, string region) => items.GetValueOrDefault((region, key));

    public void SetItem(CachedItem item) => items[(item.Region, item.Key)] = item;

    public CachedItem? RemoveItem(string key, string region) =>
        items.TryRemove((region, key), out var item) ? item : null;

    public void ClearRegion(string region)
    {
        // A ConcurrentDictionary allows removal while it is enumerated, so no copy of the items is
        // needed.
        foreach (var (fullKey, item) in items)
        {
            if (item.Region == region)
                items.TryRemove(fullKey, out _);
        }
    }

    public void Clear() => items.Clear();
}
