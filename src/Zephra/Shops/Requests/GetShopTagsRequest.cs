/*
 * Fetches the tags of one shop; the answer is parsed without renaming game data keys, unlike that
 * of items and listings.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetShopTagsRequest : ServiceBaseRequest<ItemTag[]>
{
    public GetShopTagsRequest(string shopId)
        : base(ShopWire.Discovery.GetShopInventory(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/shops/{ShopWire.Segment(shopId)}/tags";

    protected override ItemTag[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.Read<ItemTag[]>(response);
}
