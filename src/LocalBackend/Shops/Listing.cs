using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>An item in a shop, with its price.</summary>
/// <param name="Shop">The shop that sells the item.</param>
/// <param name="Item">The item.</param>
/// <param name="Currency">Currency of the price.</param>
/// <param name="Price">The price; 0 if the item is free.</param>
/// <param name="OriginalPrice">Price before a sale; null if there is no sale.</param>
/// <param name="IsVip">Whether only VIPs can buy the item.</param>
/// <param name="FromDay">First day on which the item is sold, counted from the town's beginning; 0 if it is always sold.</param>
/// <param name="IsFirstOffer">Whether the item belongs to this shop before all others. What a shop sells besides, such as simple clothes for newcomers, comes last.</param>
internal sealed record Listing(Shop Shop, Item Item, string Currency, int Price, int? OriginalPrice, bool IsVip, int FromDay, bool IsFirstOffer)
{
    public string Id { get; } = $"{Shop.Id}-{Item.Id}";

    /// <summary>
    /// Whether the item is sold on a day. Items without a first day always are, even if a wrong clock shows a day before the town's beginning.
    /// </summary>
    public bool IsSoldOn(int dayOfTown) => FromDay == 0 || FromDay <= dayOfTown;

    public JObject ToShopItem() => Item.ToShopItem(Id);

    public JObject ToJson() => new()
    {
        ["Id"] = Id,
        ["ShopId"] = Shop.Id,
        ["LookUpId"] = Id,
        ["GatekeeperResourceName"] = IsVip ? "vip_purchase" : null,
        ["Price"] = new JObject
        {
            ["Currency"] = Currency,
            ["SalesPrice"] = Price,
            ["OriginalPrice"] = OriginalPrice,
            ["OnSale"] = OriginalPrice > Price,
        },
        ["Item"] = ToShopItem(),
    };
}
