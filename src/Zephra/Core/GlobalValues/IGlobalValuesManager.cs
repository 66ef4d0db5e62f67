namespace Zephra.Core;

/// <summary>Values that features share, each under a type of its own.</summary>
public interface IGlobalValuesManager
{
    /// <summary>The value that is its own key; none gives the default.</summary>
    TKey? Get<TKey>(object? context = null);

    TResult? Get<TKey, TResult>(object? context = null);

    void Set<TKey>(object? value, object? context = null);
}
