namespace Zephra.Flow;

/// <summary>Values that features share, each under a type of its own.</summary>
public interface IGlobalValuesManager
{
    /// <summary>The value that is its own key, or null.</summary>
    TKey? Get<TKey>(object? context = null)
        where TKey : class;

    TResult? Get<TKey, TResult>(object? context = null)
        where TResult : class;

    void Set<TKey>(object? value, object? context = null);
}
