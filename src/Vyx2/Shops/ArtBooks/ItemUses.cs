using Vyx2.Creations;

namespace Vyx2.Shops;

/// <summary>Which elements of a creation use which thing of the shop, so that its cell can say so. Things are told apart by identity.</summary>
internal sealed class ItemUses
{
    private readonly Dictionary<object, List<UGCElement>> elements = new(ReferenceEqualityComparer.Instance);

    /// <summary>In the order in which they were added; a list of its own.</summary>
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

    /// <summary>Gives the elements of one item to another, such as the player's own one once he has bought it.</summary>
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
