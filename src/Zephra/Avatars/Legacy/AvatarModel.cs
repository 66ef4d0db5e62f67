/*
 * Keeps an avatar's items in one list and raises an event after each change made through its
 * methods. Removal by picture or type and both ways of colouring first look the item up, and do
 * nothing if it is missing. The lookups rely on pictures and types being unique, since
 * SingleOrDefault throws when two items match. ShareItemsOf makes two models work on the same
 * list, while each still raises its own events.
 */
using Zephra.Creations;

namespace Zephra.Avatars;

/// <summary>An avatar in the oldest stored form: a list of items, no two of them with the same type or picture.</summary>
public class AvatarModel : BaseUgcItemModel
{
    [Authored]
    private List<AvatarItemModel> items = [];

    public AvatarModel() => ReparseLater = true;

    public event EventHandler<AvatarItemModel>? OnAddItemEvent;

    public event EventHandler<AvatarItemModel>? OnColorItemEvent;

    public event EventHandler<AvatarItemModel>? OnRemoveItemEvent;

    /// <summary>
    /// Hands out the live list, so a change made directly to it raises no event.
    /// </summary>
    public virtual List<AvatarItemModel> GetItemModels() => items;

    public virtual void AddItem(string type, string graphicsKey, List<Color>? colors) =>
        AddItem(new AvatarItemModel { Type = type, GraphicsKey = graphicsKey, Colors = colors });

    /// <summary>
    /// The caller keeps types and pictures unique: a second item with the same key is stored, and
    /// the next lookup of that key throws.
    /// </summary>
    public virtual void AddItem(AvatarItemModel? item)
    {
        if (item is null)
            return;

        items.Add(item);
        OnAddItemEvent?.Invoke(this, item);
    }

    public virtual AvatarItemModel? GetItemByGraphicsKey(string? key) => items.SingleOrDefault(item => item.GraphicsKey == key);

    public virtual AvatarItemModel? GetItemByType(string type) => items.SingleOrDefault(item => item.Type == type);

    public virtual int GetItemCount() => items.Count;

    /// <summary>
    /// The action must not add or remove items, because List.ForEach throws once the list has
    /// changed.
    /// </summary>
    public virtual void IterateAllItems(Action<AvatarModel, AvatarItemModel> action) => items.ForEach(item => action(this, item));

    public virtual void RemoveItem(string graphicsKey) => RemoveItem(GetItemByGraphicsKey(graphicsKey));

    public virtual void RemoveItem(AvatarItemModel? item)
    {
        if (item is null)
            return;

        items.Remove(item);
        OnRemoveItemEvent?.Invoke(this, item);
    }

    public virtual void RemoveType(string type) => RemoveItem(GetItemByType(type));

    public virtual void RemoveAllItems()
    {
        // Walks over a copy, since RemoveItem changes the list during the loop. The last item goes
        // first, and each one raises its own event.
        foreach (var item in Enumerable.Reverse(items).ToArray())
            RemoveItem(item);
    }

    /// <summary>
    /// Only the picture key of the given item counts, so the item that changes is the one in this
    /// model, even if the caller passes another object.
    /// </summary>
    public virtual void SetItemColor(AvatarItemModel item, Color color, int colorIndex) => SetItemColor(item.GraphicsKey, color, colorIndex);

    public virtual void SetItemColor(AvatarItemModel item, List<Color>? colors) => SetItemColor(item.GraphicsKey, colors);

    public virtual void SetItemColor(string? graphicsKey, List<Color>? colors)
    {
        if (GetItemByGraphicsKey(graphicsKey) is not { } item)
            return;

        item.Colors = colors;
        OnColorItemEvent?.Invoke(this, item);
    }

    public virtual void SetItemColor(string? graphicsKey, Color color, int colorIndex)
    {
        // An item without colours or an index out of range changes nothing and raises no event:
        // with two colours, only 0 and 1 are accepted.
        if (GetItemByGraphicsKey(graphicsKey) is not { Colors: { } colors } item || colorIndex < 0 || colorIndex >= colors.Count)
            return;

        colors[colorIndex] = color;
        OnColorItemEvent?.Invoke(this, item);
    }

    public override void Serialize()
    {
        PrefabName = GameConfig.Instance.AvatarConfiguration?.GetAvatarTemplatePath();
        base.Serialize();
    }

    /// <summary>
    /// Takes over the list itself and not a copy, so an item added to either model appears in both.
    /// </summary>
    protected void ShareItemsOf(AvatarModel source) => items = source.items;
}
