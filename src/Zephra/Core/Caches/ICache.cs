namespace Zephra.Core;

/// <summary>Keeps fetched data by region and key. Everyone gets the same object, and changes to it are seen by all.</summary>
public interface ICache
{
    /// <summary>The value, unless it is missing, expired or of another type.</summary>
    T? GetValue<T>(string key, string region);

    void SetValue(string key, object? value, string region);

    /// <summary>The item as it is stored, expired or not.</summary>
    CachedItem? GetItem(string key, string region);

    void SetItem(CachedItem item);

    CachedItem? RemoveItem(string key, string region);

    void ClearRegion(string region);

    void Clear();
}
