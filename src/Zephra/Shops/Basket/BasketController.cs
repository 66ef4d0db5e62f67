namespace Zephra.Shops;

public sealed class BasketController : BaseController
{
    /// <summary>Gives what was in the basket, whatever of it was bought.</summary>
    public async Task<IItemRelation[]> BuyAllItemsInBasket(BasketModel basket, CancellationToken token)
    {
        var items = basket.GetAllModels();
        await basket.BuyAllItems(token);
        return items;
    }
}
