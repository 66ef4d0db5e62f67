/*
 * Fetches several inventory entries with one request, all ids in one URL parameter. Unlike
 * GetAllInventoryItemsRequest, it leaves null entries in the result, so callers must check each
 * one.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetInventoryItemsRequest : ServiceBaseRequest<InventoryRelation?[]>
{
    public GetInventoryItemsRequest(string gameId, string profileId, IEnumerable<string> inventoryItemIds)
        : base(ShopWire.Discovery.GetProfileInventory(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}{ShopWire.InventoryPath(gameId, profileId)}/?inventoryIds={ShopWire.Segment(inventoryItemIds)}";

    protected override InventoryRelation?[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<InventoryRelation?[]>(response);
}
