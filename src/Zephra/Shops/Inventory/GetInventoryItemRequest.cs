/*
 * Fetches a single entry of a profile's inventory. Its id is appended to the path of the whole
 * inventory, after ShopWire.Segment has prepared it for the URL.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetInventoryItemRequest : ServiceBaseRequest<InventoryRelation>
{
    public GetInventoryItemRequest(string gameId, string profileId, string inventoryItemId)
        : base(ShopWire.Discovery.GetProfileInventory(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}{ShopWire.InventoryPath(gameId, profileId)}/{ShopWire.Segment(inventoryItemId)}";

    protected override InventoryRelation? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<InventoryRelation>(response);
}
