namespace Vyx2.Shops;

/// <param name="StillContainsUnownedItems">Where true, nothing may be saved.</param>
public sealed record BuyOrRemoveResult(bool StillContainsUnownedItems);
