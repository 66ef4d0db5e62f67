namespace Zephra.Core;

/// <summary>Holds at most one object for each type that it is looked up by.</summary>
public class ExtendableAPI<TClass>
    where TClass : class
{
    private readonly Dictionary<Type, TClass> dataMap = [];

    /// <summary>Adds an entry under its own type, in place of an earlier one.</summary>
    public TClass? Add(TClass dataStoreEntry) => Add(dataStoreEntry, dataStoreEntry.GetType());

    /// <summary>Adds an entry under a type that it can stand for; null where it cannot.</summary>
    public TClass? Add(TClass dataStoreEntry, Type key)
    {
        if (!key.IsInstanceOfType(dataStoreEntry))
        {
            Report.Error($"ExtendableAPI.Add - Instance of type {dataStoreEntry.GetType()} cannot be assigned as type {key}");
            return null;
        }

        dataMap[key] = dataStoreEntry;
        return dataStoreEntry;
    }

    /// <summary>The entry under exactly this type, or nothing.</summary>
    public T? _Get<T>() => dataMap.TryGetValue(typeof(T), out var entry) ? (T)(object)entry : default;

    public bool _Has<T>() => _Has(typeof(T));

    public bool _Has(Type type) => dataMap.ContainsKey(type);

    public List<TClass> GetValues() => [.. dataMap.Values];

    public virtual void Reset() => dataMap.Clear();
}
