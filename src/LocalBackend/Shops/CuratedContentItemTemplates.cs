/*
 * Serves both routes with one handler, since a template's look-up id equals its id.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Describes items to clients, even if no shop sells them.</summary>
internal sealed class CuratedContentItemTemplates(Catalogue catalogue) : IService
{
    public string Id => "curatedcontentitemtemplates";

    public void Map(Routes routes)
    {
        routes.Get("/v2/item-templates/{ids}", Access.Player, Templates);
        routes.Get("/v2/item-templates/lookup/{ids}", Access.Player, Templates);
    }

    /// <summary>
    /// An unknown id gives null, which OfType drops, so the answer can be shorter than the request.
    /// </summary>
    private Reply Templates(Call call) =>
        Reply.Json(new JArray(call.RouteIds("ids").Select(catalogue.Item).OfType<Item>().Select(item => item.ToTemplate())));
}
