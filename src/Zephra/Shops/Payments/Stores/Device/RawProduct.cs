namespace Zephra.Shops;

/// <summary>What the store is asked about.</summary>
public sealed record RawProduct(string StoreId, ProductType ProductType);
