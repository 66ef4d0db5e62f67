namespace Zephra.Shops;

public sealed class ListingPrice
{
    /// <summary>The currency's name; "soft" is coins and "hard" is diamonds.</summary>
    public string? Currency { get; init; }

    /// <summary>The amount that the player pays.</summary>
    public decimal SalesPrice { get; init; }

    public decimal? OriginalPrice { get; init; }

    public bool OnSale { get; init; }

    public DateTime? SaleExpiration { get; init; }
}
