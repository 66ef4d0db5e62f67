namespace Zephra.Shops;

[Flags]
public enum SaleType : ushort
{
    None = 0,

    /// <summary>It costs less.</summary>
    PriceSale = 1,

    /// <summary>It brings more.</summary>
    ResourcesSale = 2,
}
