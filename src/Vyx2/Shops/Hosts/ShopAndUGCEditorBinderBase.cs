using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Applies the player's actions in a hosted shop to the avatar, room or other creation that the shop is for.</summary>
public abstract class ShopAndUGCEditorBinderBase : ZephraBehaviour
{
    public event Action? ReloadShopRequest;

    public virtual void Initialize() => SetUp(Lifetime).Detach("The editor has no shop");

    public abstract void ItemRendererClicked(VYXItemRelation itemRelation);

    /// <summary>Whether this shop must handle a click on the item in a list of unowned items. Another screen may have opened that list.</summary>
    public virtual bool IsListed(VYXItemRelation itemRelation) => true;

    public virtual void RemoveButtonClicked(VYXItemRelation itemRelation) => throw new NotSupportedException($"{GetType().Name} takes nothing off.");

    /// <summary>Removes the item. If it cannot be left out, an item that the player owns replaces it.</summary>
    public virtual void RemoveAndReplace(VYXItemRelation itemRelation) => throw new NotSupportedException($"{GetType().Name} replaces nothing.");

    public virtual void FlipButtonClicked(VYXItemRelation itemRelation) => throw new NotSupportedException($"{GetType().Name} flips nothing.");

    public virtual void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
    }

    public virtual void CategoryChanged(ShopCategoryEventData categoryData)
    {
    }

    public virtual void ShopChanged()
    {
    }

    public virtual IReadOnlyList<VYXItemRelation> GetModelsInUse() => throw new NotSupportedException($"{GetType().Name} edits no creation.");

    /// <summary>Returns the items of <see cref="GetModelsInUse"/> in the form that <see cref="Belongings"/> needs.</summary>
    public virtual IEnumerable<ShownThing> GetThingsInUse() => GetModelsInUse().Select(item => new ShownThing(item, own => ItemBought(own, item)));

    public virtual void SaveUGC() => throw new NotSupportedException($"{GetType().Name} edits no creation.");

    protected virtual Task SetupDependencies(CancellationToken token) => Task.CompletedTask;

    protected virtual Task SetupInitialSelectionAndUsage(CancellationToken token) => Task.CompletedTask;

    protected abstract void ResetSelectionAndUsage();

    protected virtual void Dispose() => ResetSelectionAndUsage();

    protected void ReloadShop() => ReloadShopRequest?.Invoke();

    protected override void OnDestroyed() => Dispose();

    private async Task SetUp(CancellationToken token)
    {
        await SetupDependencies(token);
        await SetupInitialSelectionAndUsage(token);
    }
}
