namespace Vyx2.Shops;

public static class IUsableItemExtensions
{
    public static void Select(this IUsableItem item) => Selection.Item = item;

    /// <summary>Deselects the item. Does nothing if another item is selected.</summary>
    public static void Deselect(this IUsableItem? item)
    {
        if (Selection.Item == item)
            Selection.Item = null;
    }

    public static void ToggleSelection(this IUsableItem item) => Selection.Item = item.IsSelected ? null : item;
}
