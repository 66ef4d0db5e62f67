using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>Records which elements of a creation use which item, so that the shop can mark used items. Items are compared by reference.</summary>
internal sealed class ItemUses
{
    private readonly Dictionary<object, List<UGCElement>> elements = new(ReferenceEqualityComparer.Instance);

    /// <summary>Returns a copy of the list of elements that use the item, in the order in which they were added.</summary>
    public IReadOnlyList<UGCElement> Of(object? item) => item is not null && elements.TryGetValue(item, out var list) ? [.. list] : [];

    public void Add(object item, UGCElement element)
    {
        if (!elements.TryGetValue(item, out var list))
            elements[item] = list = [];
        if (!list.Contains(element))
            list.Add(element);
        Mark(item, true);
    }

    public void Remove(object item, UGCElement element)
    {
        if (!elements.TryGetValue(item, out var list) || !list.Remove(element) || list.Count > 0)
            return;

        elements.Remove(item);
        Mark(item, false);
    }

    /// <summary>Moves the elements of one item to another, for example to the player's own copy after a purchase.</summary>
    public void Move(object from, object to)
    {
        foreach (var element in Of(from))
        {
            Remove(from, element);
            Add(to, element);
        }
    }

    public void MarkAll(bool isUsed)
    {
        foreach (var item in elements.Keys)
            Mark(item, isUsed);
    }

    public void Clear()
    {
        MarkAll(false);
        elements.Clear();
    }

    private static void Mark(object item, bool isUsed) => (item as IUsableItem)?.IsUsed = isUsed;
}
