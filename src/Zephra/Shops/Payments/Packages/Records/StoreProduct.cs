namespace Zephra.Shops;

/// <summary>What a phone's store calls a package, at its regular price and in a sale.</summary>
public readonly record struct StoreProduct(string? ProductId, string? ProductIdSale);
