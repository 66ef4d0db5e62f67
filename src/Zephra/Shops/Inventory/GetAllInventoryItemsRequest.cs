/*
 * Asks for one page of a profile's inventory, narrowed by tags if there are some.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetAllInventoryItemsRequest : ServiceBaseRequest<InventoryPage>
{
    private const string HardCodedTagSourceValue = "curatedcontentitemtemplates";

    public GetAllInventoryItemsRequest(string gameId, string profileId, IEnumerable<string>? tagIds, int page, int pageSize)
        : base(ShopWire.Discovery.GetProfileInventory(), needsAuthorization: true)
    {
        Request.Url = BaseUrl + ShopWire.InventoryPath(gameId, profileId);
        Request.AskForPage(page, pageSize);
        // Null or no tags add no filter. Each tag becomes a filter of its own, so the id "hat"
        // gives "tag:curatedcontentitemtemplates:hat".
        foreach (var tagId in tagIds ?? [])
            Request.AddParameter("filter", $"tag:{HardCodedTagSourceValue}:{tagId}");
    }

    /// <summary>
    /// Takes the count before null entries are dropped: 100 sent with 2 of them null give 98
    /// entries and a SentCount of 100, from which InventoryReader can tell that the page was full.
    /// </summary>
    protected override InventoryPage? GetSuccessValue(HttpResponseData response) =>
        ShopJsonHelper.ReadWithGameData<InventoryRelation?[]>(response) is { } sent ? new([.. sent.OfType<InventoryRelation>()], sent.Length) : null;
}
