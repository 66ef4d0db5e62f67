using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Sells items: all lines of a purchase or none.</summary>
internal sealed class ShopPurchase(Backend backend, Catalogue catalogue, Inventory inventory) : IService
{
    private const int MostLines = 100;

    public string Id => "shoppurchase";

    public void Map(Routes routes) =>
        routes.Post("/v1/games/{gameId}/profiles/{profileId}/items/purchase", Access.Self, Purchase);

    private Reply Purchase(Call call)
    {
        var lines = call.Json<JArray>();
        if (lines.Count > MostLines || lines.Any(line => line is not JObject))
            throw Refusal.BadRequest("malformedBody");

        var listings = lines.Select(Find).ToArray();
        if (listings.Any(listing => listing.IsVip) && !Memberships.IsVip(call.Db, call.ProfileId, backend.Clock.Now))
            throw new Refusal(403, "membershipRequired");

        var costs = listings.GroupBy(listing => listing.Currency).Select(group => (group.Key, -group.Sum(listing => (long)listing.Price))).ToArray();
        var news = Wallets.Change(call.Db, call.ProfileId, costs);
        var bought = new JArray(lines.Zip(listings, (line, listing) => Deliver(call, listing.Item, line["additionalData"])));

        if (news["balanceChanges"]!.HasValues)
            call.Notify(call.ProfileId, "balanceChangedEvent", news);
        backend.Grants.EarnForSpending(call, call.ProfileId, costs);
        return Reply.Json(bought);
    }

    private Listing Find(JToken line) =>
        catalogue.Listing(line["id"]?.ToString() ?? "") is { } listing && listing.Shop.Id == line["shop"]?.ToString()
            ? listing
            : throw Refusal.NotFound("listingNotFound");

    private JObject Deliver(Call call, Item item, JToken? additionalData)
    {
        if (item.IsSinglePurchase && Inventory.Owns(call.Db, call.ProfileId, item.Id))
            throw new Refusal(409, "alreadyOwned");

        backend.Quests.Count(call, call.ProfileId, "buy " + item.Id);
        return inventory.Add(call.Db, call.ProfileId, item, Call.Optional(additionalData) ?? [], backend.Clock.Now).ToJson();
    }
}
