/*
 * Merges a patch into a layout in place, in two stages. MergeElement walks the element tree from
 * the root and looks up each element's changes by its id in one flat table, so an entry reaches
 * its element at whatever depth it sits. MergeObject then works through those changes key by key,
 * calling itself for nested objects and MergeList for lists.
 */
namespace Zephra.UI;

/// <summary>Applies the entries of a patch asset to a layout. Elements are changed, never added or removed.</summary>
internal static class LayoutMerge
{
    private const string EntriesKey = "patchEntries";

    private static readonly string[] FixedKeys = [UILoadable.IdKey, UILoadable.ResourceIdKey];

    /// <summary>Whether the patch lists its changes by element; older patches are a piece of layout instead.</summary>
    public static bool HasEntries(Dictionary<string, object?>? patch) => patch.GetObject("version") is 2L;

    /// <summary>Changes the given layout itself, so pass a copy.</summary>
    public static void Merge(Dictionary<string, object?>? layout, Dictionary<string, object?>? patch)
    {
        if (layout is not null && patch.TryGetDict(EntriesKey, out var entries))
            MergeElement(layout, entries);
    }

    private static void MergeElement(Dictionary<string, object?> element, Dictionary<string, object?> entries)
    {
        // The instance id wins over the plain id. An element that has both is not looked up by its
        // plain id, even if the entries have no match for the instance id.
        var id = element.GetObject(UIBase.InstanceIdKey) ?? element.GetObject(UILoadable.IdKey);
        if (id?.ToString() is { } key && entries.TryGetDict(key, out var changes))
            MergeObject(element, changes, addsFixedKeys: true);

        // The children are read after the element's own changes are in, so the walk sees them as
        // patched.
        if (element.GetObject(UIBase.ChildrenKey) is not List<object?> children)
            return;

        foreach (var child in children.OfType<Dictionary<string, object?>>())
            MergeElement(child, entries);
    }

    private static void MergeObject(Dictionary<string, object?> target, Dictionary<string, object?> changes, bool addsFixedKeys)
    {
        foreach (var (key, value) in changes)
        {
            switch (value, target.GetObject(key))
            {
                case (Dictionary<string, object?> change, Dictionary<string, object?> present):
                    MergeObject(present, change, addsFixedKeys: false);
                    break;
                case (List<object?> change, List<object?> present):
                    MergeList(present, change);
                    break;
                default:
                    // Anything but a pair of objects or a pair of lists replaces the old value
                    // whole, null included. An id key is never overwritten; it is only added, and
                    // only directly on an element that lacks it.
                    if (!FixedKeys.Contains(key) || (addsFixedKeys && !target.ContainsKey(key)))
                        target[key] = value;
                    break;
            }
        }
    }

    private static void MergeList(List<object?> target, List<object?> changes)
    {
        foreach (var change in changes.OfType<Dictionary<string, object?>>().Where(change => change.Count > 0))
        {
            // Items are matched by identity, not position. A change without a counterpart is
            // dropped, so the target keeps its length and order.
            var key = JsonHelper.IdentityKey(change);
            if (JsonHelper.FindInList(key, change[key], target) is { } present)
                MergeObject(present, change, addsFixedKeys: false);
        }
    }
}
