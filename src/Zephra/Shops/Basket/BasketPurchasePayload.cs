namespace Zephra.Shops;

/// <param name="Model">What is to be bought, or was.</param>
public sealed record BasketPurchasePayload(IItemRelation? Model) : IBasketPayload;
