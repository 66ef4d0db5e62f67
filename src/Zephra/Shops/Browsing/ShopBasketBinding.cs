/*
 * Connects a shop with its basket. Bind finds or creates the basket, stores it under the
 * CurrentBasket key and, if the settings ask for a reload after purchases, forwards the basket's
 * two success events to the callbacks. Dispose ends the forwarding but leaves the global value, so
 * the owner has to decide which basket is current next.
 */
namespace Zephra.Shops;

/// <summary>Makes a shop's basket the current one, and calls the shop after each purchase until this object is disposed.</summary>
public sealed class ShopBasketBinding : IDisposable
{
    private readonly Action itemBought;
    private readonly Action allBought;

    private ShopBasketBinding(BasketModel basket, Action itemBought, Action allBought)
    {
        Basket = basket;
        this.itemBought = itemBought;
        this.allBought = allBought;
    }

    public BasketModel Basket { get; }

    /// <summary>Gives null if the shop has no basket.</summary>
    public static ShopBasketBinding? Bind(ShopConfig shopConfig, Action itemBought, Action allBought)
    {
        // A missing basket configuration, a null id and an empty id all count as no basket.
        if (shopConfig.BasketConfig?.BasketId is not { Length: > 0 } id)
            return null;

        var binding = new ShopBasketBinding(BasketManager.Instance.GetBasket(id), itemBought, allBought);
        Managers.GlobalValuesManager.Set<CurrentBasket>(binding.Basket);
        // Without this setting the basket still becomes current, but neither callback is ever
        // called.
        if (shopConfig.ReloadShopAfterPurchasingItem)
        {
            binding.Basket.OnItemBoughtSuccess += binding.OnItemBoughtSuccess;
            binding.Basket.OnAllItemsBoughtSuccess += binding.OnAllItemsBoughtSuccess;
        }

        return binding;
    }

    public void Dispose()
    {
        // The basket can outlive the shop, so its handlers must go. Removing one that was never
        // added does nothing.
        Basket.OnItemBoughtSuccess -= OnItemBoughtSuccess;
        Basket.OnAllItemsBoughtSuccess -= OnAllItemsBoughtSuccess;
    }

    private void OnItemBoughtSuccess(BasketModel basket, IItemRelation item) => itemBought();

    private void OnAllItemsBoughtSuccess(BasketModel basket, IReadOnlyList<IItemRelation> items) => allBought();
}
