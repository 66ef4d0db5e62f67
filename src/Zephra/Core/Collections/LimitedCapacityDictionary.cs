using System.Diagnostics.CodeAnalysis;

namespace Zephra.Core;

/// <summary>A dictionary of limited size, in which a new entry replaces the oldest. Reading or changing an entry does not make it newer.</summary>
public sealed class LimitedCapacityDictionary<TKey, TValue>
    where TKey : notnull
{
    private readonly int capacity;
    private readonly Dictionary<TKey, TValue> values;
    private readonly Queue<TKey> keys;

    public LimitedCapacityDictionary(int capacity)
    {
        if (capacity < 1)
            throw new ArgumentException($"A Limited Capacity Dictionary cannot have {capacity} as capacity!");

        this.capacity = capacity;
        values = new Dictionary<TKey, TValue>(capacity);
        keys = new Queue<TKey>(capacity);
    }

    /// <summary>Adds or changes an entry. If the dictionary is full, the oldest entry is removed first, even for a change.</summary>
    public void AddOrUpdate(TKey key, TValue value)
    {
        while (values.Count >= capacity)
            values.Remove(keys.Dequeue());

        if (!values.ContainsKey(key))
            keys.Enqueue(key);
        values[key] = value;
    }

    public bool TryGetValue(TKey key, [MaybeNullWhen(false)] out TValue value) => values.TryGetValue(key, out value);

    public bool ContainsKey(TKey key) => values.ContainsKey(key);

    public bool Remove(TKey key) => values.Remove(key);

    public void Clear()
    {
        values.Clear();
        keys.Clear();
    }
}
