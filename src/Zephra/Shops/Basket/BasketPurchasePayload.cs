namespace Zephra.Shops;

/// <param name="Model">The item to buy, or the item that was bought.</param>
public sealed record BasketPurchasePayload(IItemRelation? Model) : IBasketPayload;
