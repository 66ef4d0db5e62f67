namespace Zephra.Shops;

/// <summary>How a package differs from what it usually is.</summary>
public readonly record struct Sale(
    string? Name, SaleType SaleType, string? OriginalCost, int OriginalSoftCurrency, int OriginalHardCurrency, int OriginalVipDays)
{
    public bool HasAnySale => (SaleType & (SaleType.PriceSale | SaleType.ResourcesSale)) != 0;
}
