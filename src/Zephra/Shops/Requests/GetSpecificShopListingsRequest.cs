/*
 * Fetches listings by their own ids, without naming a shop; the login state is read once, when the
 * request is created.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetSpecificShopListingsRequest : ServiceListingRequest<ShopListing[]>
{
    public GetSpecificShopListingsRequest(IEnumerable<string> listingIds)
        : base(ShopWire.Discovery.GetShopInventory(), ShopWire.IsLoggedIn)
    {
        Request.Url = $"{BaseUrl}/v1/shops/listings/{ShopWire.Segment(listingIds)}";
        Request.AskForList();
    }

    protected override ShopListing[]? OnGetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<ShopListing[]>(response);
}
