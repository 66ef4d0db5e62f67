/*
 * Keeps one value per key type in a dictionary that all instances share. The context plays no part
 * in the lookup, so a later Set for the same type replaces the value.
 */
namespace Zephra.Flow;

public sealed class ZephraGlobalValuesManager : IGlobalValuesManager
{
    private static readonly StaticState<Dictionary<Type, object?>> StoredValues = new(() => []);

    public TKey? Get<TKey>(object? context = null)
        where TKey : class => Get<TKey, TKey>(context);

    /// <summary>
    /// An unset key gives null, but a stored value that is no TResult throws InvalidCastException.
    /// </summary>
    public TResult? Get<TKey, TResult>(object? context = null)
        where TResult : class => (TResult?)StoredValues.Value.GetValueOrDefault(typeof(TKey));

    public void Set<TKey>(object? value, object? context = null) => StoredValues.Value[typeof(TKey)] = value;
}
