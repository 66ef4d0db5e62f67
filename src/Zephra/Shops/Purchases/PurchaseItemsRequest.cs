/*
 * Posts the lines of one purchase and turns a failure or an unreadable answer into a
 * PurchaseException. MayOwnItems on that exception steers ManagedPurchaseService: if it is true,
 * the inventory is searched for the items before a failure is reported.
 */
using Newtonsoft.Json;
using Zephra.Net;

namespace Zephra.Shops;

public sealed class PurchaseItemsRequest : ServiceBaseRequest<InventoryRelation?[]>
{
    private const int PaymentRequired = 402;
    private const int AlreadyOwned = 409;

    private readonly IReadOnlyList<ItemPurchaseData> items;

    public PurchaseItemsRequest(string gameId, string profileId, IReadOnlyList<ItemPurchaseData> items)
        : base(ShopWire.Discovery.GetShopPurchase(), needsAuthorization: true)
    {
        this.items = items;
        Request.Url = $"{BaseUrl}/v1/games/{ShopWire.Segment(gameId)}/profiles/{ShopWire.Segment(profileId)}/items/purchase";
        Request.Verb = "POST";
        Request.SetBody(JsonConvert.SerializeObject(items));
    }

    protected override InventoryRelation?[] GetSuccessValue(HttpResponseData response)
    {
        try
        {
            if (ShopJsonHelper.Read<InventoryRelation?[]>(response) is { } entries)
                return entries;
        }
        catch (JsonException e)
        {
            Report.Exception(e);
        }

        // Reached after a JSON error, and also when the body is empty or a JSON null. The service
        // reported success, so the player may have paid.
        LogServiceError();
        throw new UnknownPurchaseException(items) { MayOwnItems = true };
    }

    /// <summary>
    /// 402 is a clear refusal. Otherwise the items may be owned if no answer came or on 409; an
    /// answered 500, for example, leaves MayOwnItems false.
    /// </summary>
    protected override InventoryRelation?[] GetFailureValue(HttpResponseData httpResponse) =>
        throw (httpResponse.StatusCode == PaymentRequired
            ? new NotEnoughCurrencyException(items)
            : new UnknownPurchaseException(items) { MayOwnItems = !IsAnswered || httpResponse.StatusCode == AlreadyOwned });

    /// <summary>
    /// MayOwnItems stays false here, so ManagedPurchaseService passes the exception on without
    /// checking the inventory.
    /// </summary>
    protected override InventoryRelation?[] GetDefaultValue() => throw new UnknownPurchaseException(items);
}
