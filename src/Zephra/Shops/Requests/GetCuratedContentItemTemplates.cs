/*
 * Fetches item templates by id, with all ids joined by commas in one path segment, and renames the
 * game's data key before parsing so that it matches the records.
 */
using Zephra.Net;

namespace Zephra.Shops;

public sealed class GetCuratedContentItemTemplates : ServiceBaseRequest<ItemTemplate[]>
{
    public GetCuratedContentItemTemplates(IEnumerable<string> itemTemplateIds)
        : base(ShopWire.CuratedContent(), needsAuthorization: true)
    {
        Request.Url = $"{BaseUrl}/v2/item-templates/{ShopWire.Segment(itemTemplateIds)}";
        Request.AskForList();
    }

    protected override ItemTemplate[]? GetSuccessValue(HttpResponseData response) => ShopJsonHelper.ReadWithGameData<ItemTemplate[]>(response);
}
