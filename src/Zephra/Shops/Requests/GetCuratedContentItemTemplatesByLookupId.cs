/*
 * Fetches item templates by lookup id, several in one call, and parses them after renaming the
 * game's data key.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetCuratedContentItemTemplatesByLookupId : ServiceBaseRequest<ItemTemplate[]>
{
    public GetCuratedContentItemTemplatesByLookupId(IEnumerable<string> lookupIds)
        : base(ShopWire.CuratedContent(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v2/item-templates/lookup/{ShopWire.Segment(lookupIds)}";
        Request.AskForList();
        // Asks the service to skip ids that it cannot find; GetCuratedContentItemTemplates does
        // not send this header.
        Request.AddHeader("Skip-Not-Found-Items", "true");
    }

    protected override ItemTemplate[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<ItemTemplate[]>(response);
}
