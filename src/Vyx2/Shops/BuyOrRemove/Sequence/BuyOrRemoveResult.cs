namespace Vyx2.Shops;

/// <param name="StillContainsUnownedItems">Whether unowned items are left. If so, nothing may be saved.</param>
public sealed record BuyOrRemoveResult(bool StillContainsUnownedItems);
