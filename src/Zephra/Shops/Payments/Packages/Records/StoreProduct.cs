namespace Zephra.Shops;

/// <summary>A package's product ids in a phone's store: the regular one and the one for sales.</summary>
public readonly record struct StoreProduct(string? ProductId, string? ProductIdSale);
