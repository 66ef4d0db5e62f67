/*
 * Connects a collection to a subclass that draws its items. SetModel takes the old items away and
 * stops following their collection, then follows the new one and reports its present items as if
 * they had just been added. A subclass therefore needs only the two item hooks.
 */
using Zephra.Creations;
using Zephra.Social;

namespace Zephra.Avatars;

/// <summary>Shows an avatar and updates it whenever an item of its model is added or removed.</summary>
public abstract class AvatarRenderer<T> : ZephraBehaviour, IUgcModelUser, IUgcModelView, IAvatarOwnedByProfile
    where T : class
{
    [NotAuthored]
    public Profile? OwnedByProfile { get; set; }

    protected CollectionModelBase<T>? Collection { get; private set; }

    public object? GetModel() => Collection;

    public object? GetDataModel() => Collection;

    public virtual void SetDataModel(BaseUgcItemModel dataModel) => SetModel(dataModel);

    /// <summary>
    /// Null, or a model that is no collection of T, leaves the renderer empty.
    /// </summary>
    public virtual void SetModel(object? model)
    {
        if (Collection is { } previous)
        {
            // Loops over a copy, so that a hook may change the collection meanwhile.
            foreach (var item in previous.GetItems().ToArray())
                OnRemoveItem(previous, item);
            StopFollowing();
        }

        Collection = model as CollectionModelBase<T>;
        if (Collection is not { } next)
            return;

        next.ItemAdded += OnAddItem;
        next.ItemRemoved += OnRemoveItem;
        foreach (var item in next.GetItems().ToArray())
            OnAddItem(next, item);
    }

    protected abstract void OnAddItem(CollectionModelBase<T> model, T item);

    protected abstract void OnRemoveItem(CollectionModelBase<T> model, T item);

    protected override void OnDestroyed()
    {
        // Otherwise the collection would keep calling this renderer after its removal.
        StopFollowing();
        base.OnDestroyed();
    }

    private void StopFollowing()
    {
        if (Collection is null)
            return;

        Collection.ItemAdded -= OnAddItem;
        Collection.ItemRemoved -= OnRemoveItem;
    }
}
