using LocalBackend.Account;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Sells items. If one item of a purchase cannot be sold, none is.</summary>
internal sealed class ShopPurchase(Backend backend, Catalogue catalogue, Inventory inventory) : IService
{
    private const int MostLines = 100;

    /// <summary>Most things of a player who buys more. Some requests read all of them.</summary>
    private const int MostThings = 5_000;

    /// <summary>Name under which free furniture that a player has taken is recorded. Otherwise a player could take any number of pieces.</summary>
    private const string TakenForNothing = "Taken for nothing";

    /// <summary>Newcomers can choose one of this number of free pieces.</summary>
    private const int PiecesOfAChoice = 3;

    private readonly OpeningDays opening = new(backend);

    public string Id => "shoppurchase";

    public void Map(Routes routes) =>
        routes.Post("/v1/games/{gameId}/profiles/{profileId}/items/purchase", Access.Self, Purchase);

    private Reply Purchase(Call call)
    {
        var lines = call.Json<JArray>();
        if (lines.Count > MostLines || lines.Any(line => line is not JObject))
            throw Refusal.BadRequest("malformedBody");

        var listings = lines.Select(Find).ToArray();
        if (!listings.Select(listing => listing.Shop).Distinct().All(shop => opening.Are(call, call.ProfileId, shop)))
            throw Refusal.NotFound("listingNotFound");
        var day = Residents.DayOfTown(call.Db, backend.Clock.Now);
        if (!listings.All(listing => listing.IsSoldOn(day)))
            throw Refusal.NotFound("listingNotFound");
        if (call.Db.Number($"select count(*) from inventory where profile_id = {call.ProfileId}") + lines.Count > MostThings)
            throw new Refusal(409, "tooManyThings");
        if (listings.Any(listing => listing.IsVip) && !Memberships.IsVip(call.Db, call.ProfileId, backend.Clock.Now))
            throw new Refusal(403, "membershipRequired");

        var costs = listings.GroupBy(listing => listing.Currency).Select(group => (group.Key, -group.Sum(listing => (long)listing.Price))).ToArray();
        var news = Wallets.Change(call.Db, call.ProfileId, costs);
        var bought = new JArray(lines.Zip(listings, (line, listing) => Deliver(call, listing, line["additionalData"])));

        if (news["balanceChanges"]!.HasValues)
            call.Notify(call.ProfileId, PresenceNews.BalanceChanged, news);
        backend.Grants.EarnForSpending(call, call.ProfileId, costs);
        return Reply.Json(bought);
    }

    private Listing Find(JToken line) =>
        catalogue.Listing(line["id"].AsText() ?? "") is { } listing && listing.Shop.Id == line["shop"].AsText()
            ? listing
            : throw Refusal.NotFound("listingNotFound");

    private JObject Deliver(Call call, Listing listing, JToken? copy)
    {
        var item = listing.Item;
        if (item.IsSinglePurchase && Inventory.Owns(call.Db, call.ProfileId, item.Id))
            throw new Refusal(409, "alreadyOwned");

        if (!item.IsSinglePurchase && listing.Price == 0)
        {
            if (!backend.Grants.IsFirst(call, call.ProfileId, TakenForNothing, listing.Id))
                return FindTaken(call, item).ToJson();
            if (!Grants.Count(call, call.ProfileId, TakenForNothing, "in " + listing.Shop.Id, (catalogue.ListingsOf(listing.Shop.Id).Count() + 2) / PiecesOfAChoice))
                throw new Refusal(409, "alreadyChosen");
        }

        backend.Quests.Count(call, call.ProfileId, "buy " + item.Id);
        return inventory.Add(call.Db, call.ProfileId, item, Call.Optional(copy), backend.Clock.Now).ToJson();
    }

    /// <summary>Finds free furniture that the player has already taken, for a client that did not get the first answer.</summary>
    private InventoryEntry FindTaken(Call call, Item item) =>
        inventory.Of(call.Db, call.ProfileId, item).LastOrDefault() ?? throw new Refusal(409, "alreadyTaken");
}
