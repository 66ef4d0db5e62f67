/*
 * Fetches the shops of one game in a single call; it sends no page, and unlike the lookup by id it
 * needs authorization.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetShopsRequest : ServiceBaseRequest<Shop[]>
{
    public GetShopsRequest(string gameId)
        : base(ShopWire.Discovery.GetShopInventory(), needsAuthorization: true) =>
        Request.Url = $"{BaseUrl}/v1/games/{ShopWire.Segment(gameId)}/shops";

    protected override Shop[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.Read<Shop[]>(response);
}
