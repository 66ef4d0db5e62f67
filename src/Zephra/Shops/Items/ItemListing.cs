namespace Zephra.Shops;

/// <summary>Where an item is sold.</summary>
public sealed class ItemListing
{
    public string? Id { get; init; }

    public string? ShopId { get; init; }

    public string? ItemId { get; init; }

    public ListingPrice? Price { get; init; }

    /// <summary>Whether only VIPs can buy it.</summary>
    public bool IsVip { get; init; }
}
