using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>An item in a shop, with its price.</summary>
internal sealed record Listing(Shop Shop, Item Item, string Currency, int Price, int? OriginalPrice, bool IsVip)
{
    public string Id { get; } = $"{Shop.Id}-{Item.Id}";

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
