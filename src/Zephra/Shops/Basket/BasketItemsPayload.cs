namespace Zephra.Shops;

/// <summary>The basket that could not be bought.</summary>
/// <param name="SelectedBasket">The basket.</param>
/// <param name="Items">Its own list, which changes with it.</param>
public sealed record BasketItemsPayload(BasketModel SelectedBasket, IReadOnlyList<IItemRelation> Items) : IBasketPayload;
