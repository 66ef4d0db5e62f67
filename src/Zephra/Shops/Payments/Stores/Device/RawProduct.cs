namespace Zephra.Shops;

/// <summary>A product whose details are requested from the store.</summary>
public sealed record RawProduct(string StoreId, ProductType ProductType);
