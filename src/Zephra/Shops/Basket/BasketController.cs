namespace Zephra.Shops;

public sealed class BasketController : BaseController
{
    /// <summary>Buys the basket. Gives everything that was in it, even if the purchase failed.</summary>
    public async Task<IItemRelation[]> BuyAllItemsInBasket(BasketModel basket, CancellationToken token)
    {
        var items = basket.GetAllModels();
        await basket.BuyAllItems(token);
        return items;
    }
}
