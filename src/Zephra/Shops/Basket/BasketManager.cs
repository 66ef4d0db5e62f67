namespace Zephra.Shops;

/// <summary>The baskets of all shops, by name.</summary>
public sealed class BasketManager
{
    private static readonly StaticState<BasketManager> Current = new(() => new BasketManager());

    private readonly List<BasketModel> baskets = [];

    public static BasketManager Instance => Current.Value;

    /// <summary>Makes the basket where there is none of that name.</summary>
    public BasketModel GetBasket(string id)
    {
        if (GetBasketWithId(id) is { } known)
            return known;

        var basket = new BasketModel(id);
        baskets.Add(basket);
        return basket;
    }

    public BasketModel? GetBasketWithId(string? id) => baskets.Find(basket => basket.Id == id);

    /// <summary>Who still holds it can go on using it.</summary>
    public void DestroyBasketWithId(string? id) => baskets.RemoveAll(basket => basket.Id == id);

    public void ClearAllBaskets() => baskets.Clear();

    public void CheckExpiration() => baskets.RemoveAll(basket => basket.IsExpired());
}
