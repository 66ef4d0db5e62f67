namespace Zephra.Core;

/// <summary>Holds objects by type, at most one for each.</summary>
public class ExtendableAPI<TClass>
    where TClass : class
{
    private readonly Dictionary<Type, TClass> dataMap = [];

    /// <summary>Adds an object under its own type and replaces an earlier one.</summary>
    public TClass? Add(TClass dataStoreEntry) => Add(dataStoreEntry, dataStoreEntry.GetType());

    /// <summary>Adds an object under a type that it derives from or implements. If it does neither, the result is null.</summary>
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

    /// <summary>Returns the object that was added under exactly this type, or null.</summary>
    public T? _Get<T>() => dataMap.TryGetValue(typeof(T), out var entry) ? (T)(object)entry : default;

    public bool _Has<T>() => _Has(typeof(T));

    public bool _Has(Type type) => dataMap.ContainsKey(type);

    public List<TClass> GetValues() => [.. dataMap.Values];

    public virtual void Reset() => dataMap.Clear();
}
