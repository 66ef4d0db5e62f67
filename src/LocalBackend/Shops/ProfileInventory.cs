/*
 * Serves the things a player owns, as a filtered list or one by one. The list is open to friends,
 * so its route admits any player and OwnerOf decides, whereas a single entry is only for the
 * player.
 */
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

internal sealed class ProfileInventory(Inventory inventory) : IService
{
    private const string Items = "/v1/profiles/{profileId}/games/{gameId}/inventory/items";
    private const string TagFilter = $"tag:{Item.Source}:";
    private const int PageSize = 100;

    public string Id => "profileinventory";

    public void Map(Routes routes)
    {
        routes.Get(Items, Access.Player, Owned);
        routes.Get(Items + "/{entryId}", Access.Self, call =>
            Reply.Json((inventory.Find(call.Db, call.ProfileId, call.Route("entryId")) ?? throw Refusal.NotFound("itemNotFound")).ToJson()));
    }

    /// <summary>The player whose inventory is wanted. Friends may see it, too, because they can dress each other's avatars on their pages.</summary>
    private static string OwnerOf(Call call)
    {
        var asker = call.Player.ProfileId;
        return call.ProfileId == asker || Friendships.AreFriends(call.Db, asker, call.ProfileId) ? call.ProfileId : throw new Refusal(403, "forbidden");
    }

    private Reply Owned(Call call)
    {
        // Filters without this prefix are ignored; from the others only the tag itself is kept.
        var tags = call.Queries("filter")
            .Where(filter => filter.StartsWith(TagFilter, StringComparison.Ordinal)).Select(filter => filter[TagFilter.Length..]).ToArray();
        var ids = call.Query("inventoryIds")?.Split(',');
        // Without inventoryIds the comparison is null != false, which is true, so each entry
        // passes.
        var entries = inventory.Of(call.Db, OwnerOf(call)).FindAll(entry => entry.Item.HasTags(tags) && ids?.Contains(entry.Id) != false);
        // A request for certain ids gets a plain array; only the open list is paged.
        return ids is null ? call.Page(entries, entry => entry.ToJson(), PageSize) : Reply.Json(new JArray(entries.Select(entry => entry.ToJson())));
    }
}
