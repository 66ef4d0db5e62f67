namespace Zephra.Shops;

/// <summary>The shop that sells an item, and the terms of sale.</summary>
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

    /// <summary>The item's id in this shop, which differs from the id of its description.</summary>
    public string? ItemId { get; init; }

    public ListingPrice? Price { get; init; }

    /// <summary>Whether only VIPs can buy the item.</summary>
    public bool IsVip { get; init; }
}
