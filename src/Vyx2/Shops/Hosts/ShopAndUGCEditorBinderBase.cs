using Zephra.Shops;

namespace Vyx2.Shops;

/// <summary>Applies what the player does in a hosted shop to the thing that the shop is about.</summary>
public abstract class ShopAndUGCEditorBinderBase : ZephraBehaviour
{
    public event Action? ReloadShopRequest;

    public virtual void Initialize() => SetUp(Lifetime).Detach("ShopAndUGCEditorBinder - Failed to initialize");

    public abstract void ItemRendererClicked(VYXItemRelation itemRelation);

    public virtual void RemoveButtonClicked(VYXItemRelation itemRelation) => throw new NotSupportedException($"{GetType().Name} takes nothing off.");

    public virtual void ItemBought(VYXItemRelation inventoryItem, VYXItemRelation shopItem)
    {
    }

    public virtual void CategoryChanged(ShopCategoryEventData categoryData)
    {
    }

    public virtual void ShopChanged()
    {
    }

    protected virtual Task SetupDependencies(CancellationToken token) => Task.CompletedTask;

    protected virtual Task SetupInitialSelectionAndUsage(CancellationToken token) => Task.CompletedTask;

    protected abstract void ResetSelectionAndUsage();

    protected void ReloadShop() => ReloadShopRequest?.Invoke();

    protected override void OnDestroyed() => ResetSelectionAndUsage();

    private async Task SetUp(CancellationToken token)
    {
        await SetupDependencies(token);
        await SetupInitialSelectionAndUsage(token);
    }
}
