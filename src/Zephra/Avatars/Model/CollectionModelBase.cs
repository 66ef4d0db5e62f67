/*
 * Keeps items in a list, announces changes made through its methods, and converts the list to and
 * from JSON. The serializer sees only a packed array, which callbacks fill just before writing and
 * turn back into items after reading.
 */
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Zephra.Creations;

namespace Zephra.Avatars;

/// <summary>A list of items that raises an event when an item is added or removed.</summary>
[JsonObject(MemberSerialization.OptIn)]
public class CollectionModelBase<T>
    where T : class
{
    /// <summary>
    /// Holds data only while the model is being written or read; the callbacks set it back to null
    /// afterwards.
    /// </summary>
    [JsonProperty("items")]
    private SerializedItem?[]? serializedItems;

    public event Action<CollectionModelBase<T>, T>? ItemAdded;

    public event Action<CollectionModelBase<T>, T>? ItemRemoved;

    /// <summary>The items themselves. Changing this list directly raises no event.</summary>
    protected List<T> Items { get; } = [];

    public virtual IReadOnlyList<T> GetItems() => Items;

    public virtual void AddItem(T item)
    {
        Items.Add(item);
        ItemAdded?.Invoke(this, item);
    }

    public virtual bool RemoveItem(T item)
    {
        // An item that is not in the list raises no event.
        if (!Items.Remove(item))
            return false;

        ItemRemoved?.Invoke(this, item);
        return true;
    }

    public virtual int GetItemCount() => Items.Count;

    public virtual bool Contains(T item) => Items.Contains(item);

    public virtual void Clear()
    {
        // Removes from a copy through RemoveItem, so each item raises its event.
        foreach (var item in Enumerable.Reverse(Items).ToArray())
            RemoveItem(item);
    }

    [OnSerializing]
    private void PackItems(StreamingContext context) => serializedItems = [.. Items.Select(item => SerializationHelper.Serialize(item))];

    [OnSerialized]
    private void ForgetPackedItems(StreamingContext context) => serializedItems = null;

    [OnDeserialized]
    private void UnpackItems(StreamingContext context)
    {
        // Loading raises no events. A missing array counts as empty, and entries that yield null
        // are dropped.
        Items.AddRange((serializedItems ?? []).Select(item => SerializationHelper.Deserialize<T>(item)).OfType<T>());
        serializedItems = null;
    }
}
