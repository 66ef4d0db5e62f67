namespace Zephra.Shops;

public sealed class ListingPrice
{
    /// <summary>"soft" or "hard".</summary>
    public string? Currency { get; init; }

    /// <summary>What the player pays.</summary>
    public decimal SalesPrice { get; init; }

    public decimal? OriginalPrice { get; init; }

    public bool OnSale { get; init; }

    public DateTime? SaleExpiration { get; init; }
}
