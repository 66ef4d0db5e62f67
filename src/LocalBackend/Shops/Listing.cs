using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>An item in a shop, with its price.</summary>
/// <param name="Shop">Who sells it.</param>
/// <param name="Item">What it is.</param>
/// <param name="Currency">In what it is paid.</param>
/// <param name="Price">How much.</param>
/// <param name="OriginalPrice">What it cost before a sale.</param>
/// <param name="IsVip">Whether only members can buy it.</param>
/// <param name="FromDay">The day of the town before which it is not sold; 0 for none.</param>
internal sealed record Listing(Shop Shop, Item Item, string Currency, int Price, int? OriginalPrice, bool IsVip, int FromDay)
{
    public string Id { get; } = $"{Shop.Id}-{Item.Id}";

    /// <summary>What has no first day is always sold: a clock that was set back may show a day before the town's first.</summary>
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
