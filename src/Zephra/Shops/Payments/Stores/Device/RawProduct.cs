namespace Zephra.Shops;

public enum ProductType
{
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}

/// <summary>What the store is asked about.</summary>
public sealed record RawProduct(string StoreId, ProductType ProductType);
