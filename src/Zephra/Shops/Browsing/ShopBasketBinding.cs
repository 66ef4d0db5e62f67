namespace Zephra.Shops;

/// <summary>Makes the basket of a shop the current one, and tells the shop of purchases until it is disposed.</summary>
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

    /// <summary>Null for a shop without a basket.</summary>
    public static ShopBasketBinding? Bind(ShopConfig shopConfig, Action itemBought, Action allBought)
    {
        if (shopConfig.BasketConfig?.BasketId is not { Length: > 0 } id)
            return null;

        var binding = new ShopBasketBinding(BasketManager.Instance.GetBasket(id), itemBought, allBought);
        Managers.GlobalValuesManager.Set<CurrentBasket>(binding.Basket);
        if (shopConfig.ReloadShopAfterPurchasingItem)
        {
            binding.Basket.OnItemBoughtSuccess += binding.OnItemBoughtSuccess;
            binding.Basket.OnAllItemsBoughtSuccess += binding.OnAllItemsBoughtSuccess;
        }

        return binding;
    }

    public void Dispose()
    {
        Basket.OnItemBoughtSuccess -= OnItemBoughtSuccess;
        Basket.OnAllItemsBoughtSuccess -= OnAllItemsBoughtSuccess;
    }

    private void OnItemBoughtSuccess(BasketModel basket, IItemRelation item) => itemBought();

    private void OnAllItemsBoughtSuccess(BasketModel basket, IReadOnlyList<IItemRelation> items) => allBought();
}
