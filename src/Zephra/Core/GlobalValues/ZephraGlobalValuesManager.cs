/*
 * Keeps one value per key type, shared by all instances; the context is ignored.
 */
namespace Zephra.Core;

public sealed class ZephraGlobalValuesManager : IGlobalValuesManager
{
    private static readonly StaticState<Dictionary<Type, object?>> StoredValues = new(() => []);

    public TKey? Get<TKey>(object? context = null) => Get<TKey, TKey>(context);

    /// <summary>
    /// A stored null counts as missing; a value that is no TResult makes the cast throw.
    /// </summary>
    public TResult? Get<TKey, TResult>(object? context = null) =>
        StoredValues.Value.GetValueOrDefault(typeof(TKey)) is { } value ? (TResult)value : default;

    public void Set<TKey>(object? value, object? context = null) => StoredValues.Value[typeof(TKey)] = value;
}
