namespace Zephra.Shops;

/// <summary>A package's sale, with the original price and contents.</summary>
public readonly record struct Sale(
    string? Name, SaleType SaleType, string? OriginalCost, int OriginalSoftCurrency, int OriginalHardCurrency, int OriginalVipDays)
{
    public bool HasAnySale => (SaleType & (SaleType.PriceSale | SaleType.ResourcesSale)) != 0;
}
