namespace Zephra.Shops;

[Flags]
public enum SaleType : ushort
{
    None = 0,

    /// <summary>The package costs less than usual.</summary>
    PriceSale = 1,

    /// <summary>The package contains more than usual.</summary>
    ResourcesSale = 2,
}
