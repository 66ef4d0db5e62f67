namespace Zephra.Core;

/// <summary>Caches fetched data by region and key. All callers get the same object, so changes to it affect everyone.</summary>
public interface ICache
{
    /// <summary>Returns the value, or the type's default if it is missing, expired or of another type.</summary>
    T? GetValue<T>(string key, string region);

    void SetValue(string key, object? value, string region);

    /// <summary>The item as it is stored, expired or not.</summary>
    CachedItem? GetItem(string key, string region);

    void SetItem(CachedItem item);

    CachedItem? RemoveItem(string key, string region);

    void ClearRegion(string region);

    void Clear();
}
