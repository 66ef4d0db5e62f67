/*
 * Fetches shop items by id, either without naming a shop or within one shop.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetShopItemsRequest : ServiceBaseRequest<ShopItem[]>
{
    public GetShopItemsRequest(IEnumerable<string> itemIds, string? shopId = null)
        : base(ShopWire.Discovery.GetShopInventory(), needsAuthorization: true)
    {
        // Without a shop the path is /v1/shops/items/a,b; with shop s it is /v1/shops/s/items/a,b.
        var shop = shopId is null ? "" : "/" + ShopWire.Segment(shopId);
        Request.Url = $"{BaseUrl}/v1/shops{shop}/items/{ShopWire.Segment(itemIds)}";
        Request.AskForList();
    }

    protected override ShopItem[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<ShopItem[]>(response);
}
