namespace Zephra.Shops;

/// <summary>Keeps the baskets of all shops by their names.</summary>
public sealed class BasketManager
{
    public const string AVATAR_CREATOR_BASKET = "avatar_creator";

    private static readonly StaticState<BasketManager> Current = new(() => new BasketManager());

    private readonly List<BasketModel> baskets = [];

    public static BasketManager Instance => Current.Value;

    /// <summary>Gives the basket with this name and creates it if necessary. An empty name always gives a new basket.</summary>
    public BasketModel GetBasket(string id)
    {
        if (GetBasketWithId(id) is { } known)
            return known;

        var basket = new BasketModel(id);
        baskets.Add(basket);
        return basket;
    }

    public BasketModel? GetBasketWithId(string? id) => string.IsNullOrEmpty(id) ? null : baskets.Find(basket => basket.Id == id);

    public int BasketIndex(string? id) => baskets.FindIndex(basket => basket.Id == id);

    /// <summary>Removes a basket from this manager; code that still holds the basket can go on using it.</summary>
    public void DestroyBasketWithId(string? id)
    {
        if (!string.IsNullOrWhiteSpace(id) && BasketIndex(id) is >= 0 and var index)
            baskets.RemoveAt(index);
    }

    public void ClearAllBaskets() => baskets.Clear();

    public void CheckExpiration() => baskets.RemoveAll(basket => basket.IsExpired());
}
