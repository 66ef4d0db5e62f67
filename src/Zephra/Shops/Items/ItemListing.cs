namespace Zephra.Shops;

/// <summary>Where an item is sold.</summary>
public sealed class ItemListing
{
    public const string RESOURCE_IS_VIP = "vip_purchase";

    public ItemListing()
    {
    }

    public ItemListing(ShopListing shopListing)
    {
        Id = shopListing.Id;
        ShopId = shopListing.ShopId;
        ItemId = shopListing.Item?.Id;
        Price = shopListing.Price;
        IsVip = shopListing.GatekeeperResourceName == RESOURCE_IS_VIP;
    }

    public string? Id { get; init; }

    public string? ShopId { get; init; }

    /// <summary>The shop's own id of the item, not that of its description.</summary>
    public string? ItemId { get; init; }

    public ListingPrice? Price { get; init; }

    /// <summary>Whether only VIPs can buy it.</summary>
    public bool IsVip { get; init; }
}
