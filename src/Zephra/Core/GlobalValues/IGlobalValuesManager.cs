namespace Zephra.Core;

/// <summary>Holds values that features share. The key of a value is a type.</summary>
public interface IGlobalValuesManager
{
    /// <summary>Returns the value whose key is its own type, or the type's default if there is none.</summary>
    TKey? Get<TKey>(object? context = null);

    TResult? Get<TKey, TResult>(object? context = null);

    void Set<TKey>(object? value, object? context = null);
}
