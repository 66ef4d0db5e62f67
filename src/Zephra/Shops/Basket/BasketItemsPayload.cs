namespace Zephra.Shops;

/// <summary>A basket that could not be bought.</summary>
/// <param name="SelectedBasket">The basket.</param>
/// <param name="Items">The basket's live list of items; it changes when the basket changes.</param>
public sealed record BasketItemsPayload(BasketModel SelectedBasket, IReadOnlyList<IItemRelation> Items) : IBasketPayload;
