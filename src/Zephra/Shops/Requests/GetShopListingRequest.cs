/*
 * Fetches one page of a shop's listings; whether it is authorized depends on the player being
 * logged in when the request is created.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetShopListingRequest : ServiceListingRequest<ShopListing[]>
{
    public GetShopListingRequest(string shopId, IEnumerable<string>? tagIds, int page, int pageSize)
        : base(ShopWire.Discovery.GetShopInventory(), ShopWire.IsLoggedIn)
    {
        Request.Url = $"{BaseUrl}/v1/shops/{ShopWire.Segment(shopId)}/listings";
        Request.AskForPage(page, pageSize);
        // Adds the parameter once for each id, under the same name; null adds no filter.
        foreach (var tagId in tagIds ?? [])
            Request.AddParameter("tag", tagId);
    }

    protected override ShopListing[]? OnGetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<ShopListing[]>(response);
}
