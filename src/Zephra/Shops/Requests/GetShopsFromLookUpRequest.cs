/*
 * Fetches chosen shops of a game by lookup id, without authorization, and asks for a list so that
 * a single id also parses as an array.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetShopsFromLookUpRequest : ServiceBaseRequest<Shop[]>
{
    public GetShopsFromLookUpRequest(string gameId, IEnumerable<string> shopLookUpIds)
        : base(ShopWire.Discovery.GetShopInventory(), needsAuthorization: false)
    {
        Request.Url = $"{BaseUrl}/v1/games/{ShopWire.Segment(gameId)}/shops/{ShopWire.Segment(shopLookUpIds)}";
        Request.AskForList();
    }

    protected override Shop[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.Read<Shop[]>(response);
}
