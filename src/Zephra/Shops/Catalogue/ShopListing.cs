namespace Zephra.Shops;

/// <summary>An item that a shop sells, with its price.</summary>
public sealed class ShopListing
{
    public string? Id { get; init; }

    public string? ShopId { get; init; }

    public ShopItem? Item { get; init; }

    public ListingPrice? Price { get; init; }

    public string? LookUpId { get; init; }

    /// <summary>The name of the permission that a buyer needs.</summary>
    public string? GatekeeperResourceName { get; init; }
}
