/*
 * Answers questions about shops, their tags and their listings from the catalogue. Requests that
 * name a shop in the address go through ExistingShop, which refuses unknown ids. Whole shops are
 * then read through ListingsOfShop, which depends on the present day and theme, while requests for
 * certain ids go through Known, which does not look at the day.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Lists shops and what they sell. Players need not be signed in for this.</summary>
internal sealed class ShopInventory(Backend backend, Catalogue catalogue) : IService
{
    private const int PageSize = 100;

    public string Id => "shopinventory";

    public void Map(Routes routes)
    {
        routes.Get("/v1/games/{gameId}/shops", Access.Player, _ => Reply.Json(new JArray(catalogue.Shops.Select(ToJson))));
        routes.Get("/v1/games/{gameId}/shops/{lookUpIds}", Access.Anyone, ShopsByLookUp);
        routes.Get("/v1/shops/{shopId}/tags", Access.Player, Tags);
        routes.Get("/v1/shops/{shopId}/listings", Access.Anyone, Listings);
        routes.Get("/v1/shops/listings/{ids}", Access.Anyone, call => Known(call, listing => listing.ToJson()));
        routes.Get("/v1/shops/items/{ids}", Access.Player, call => Known(call, listing => listing.ToShopItem()));
        routes.Get("/v1/shops/{shopId}/items/{ids}", Access.Player, ItemsOfShop);
    }

    private JObject ToJson(Shop shop) => shop.ToJson(backend.Settings.GameId);

    private Reply ShopsByLookUp(Call call)
    {
        var wanted = call.RouteIds("lookUpIds");
        return Reply.Json(new JArray(catalogue.Shops.Where(shop => wanted.Contains(shop.LookUpId)).Select(ToJson)));
    }

    /// <summary>
    /// Only what is sold today counts, so the tags of a shop can differ from day to day.
    /// </summary>
    private Reply Tags(Call call) => Reply.Json(new JArray(ListingsOfShop(call)
        .SelectMany(listing => listing.Item.Tags).Distinct().Select(tag => tag.ToJson(backend.Settings.GameId))));

    private Reply Listings(Call call)
    {
        var tags = call.Queries("tag").ToArray();
        return call.Page(ListingsOfShop(call).Where(listing => listing.Item.HasTags(tags)).ToArray(), listing => listing.ToJson(), PageSize);
    }

    /// <summary>
    /// Ids of things from another shop are left out of the answer, but an unknown shop is refused.
    /// </summary>
    private Reply ItemsOfShop(Call call)
    {
        var shop = ExistingShop(call);
        return Known(call, listing => listing.ToShopItem(), listing => listing.Shop == shop);
    }

    /// <summary>
    /// Unknown ids give null, which OfType drops, so the answer can be shorter than the list of
    /// ids.
    /// </summary>
    private Reply Known(Call call, Func<Listing, JObject> write, Func<Listing, bool>? isWanted = null) => Reply.Json(new JArray(
        call.RouteIds("ids").Select(catalogue.Listing).OfType<Listing>().Where(isWanted ?? (_ => true)).Select(write)));

    private IEnumerable<Listing> ListingsOfShop(Call call)
    {
        var shop = ExistingShop(call);
        var theme = shop.ThemeAt(backend.Clock.Now);
        var day = Residents.DayOfTown(call.Db, backend.Clock.Now);
        // False sorts before true, so the item of the week's theme leads and first offers follow.
        // Without a theme the first key is true for each listing and only the second one orders
        // them.
        return catalogue.ListingsOf(shop.Id).Where(listing => listing.IsSoldOn(day)).OrderBy(listing => listing.Item.Id != theme).ThenBy(listing => !listing.IsFirstOffer);
    }

    private Shop ExistingShop(Call call) =>
        catalogue.Shops.FirstOrDefault(shop => shop.Id == call.Route("shopId")) ?? throw Refusal.NotFound("shopNotFound");
}
