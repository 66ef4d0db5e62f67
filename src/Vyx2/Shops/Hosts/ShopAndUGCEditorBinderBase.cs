using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Applies what the player does in a hosted shop to the thing that the shop is about.</summary>
public abstract class ShopAndUGCEditorBinderBase : ZephraBehaviour
{
    public event Action? ReloadShopRequest;

    public virtual void Initialize() => SetUp(Lifetime).Detach("The editor has no shop");

    public abstract void ItemRendererClicked(VYXItemRelation itemRelation);

    /// <summary>Whether a click on it in a list of what is still to be bought is meant for this shop. Another screen may have opened the list.</summary>
    public virtual bool IsListed(VYXItemRelation itemRelation) => true;

    public virtual void RemoveButtonClicked(VYXItemRelation itemRelation) => throw new NotSupportedException($"{GetType().Name} takes nothing off.");

    /// <summary>Takes it off, and puts something that the player owns in its place where one is needed.</summary>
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

    /// <summary>The same for <see cref="Belongings"/>.</summary>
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
