/*
 * Serves the requests with which a client lists and claims waiting rewards, kept in two tables:
 * collects for fame and currency, item_collects for items. Fame and currency are read whole by
 * Waiting, grouped by type and written by Write; a claim goes through Pay, which deletes the rows
 * and credits their sum. Items are listed singly and claimed one at a time, moving from
 * item_collects to the inventory. Both lists share Page, which relies on entries sorted by falling
 * number.
 */
using System.Globalization;
using LocalBackend.Core;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Lists the rewards that a player can collect, the newest first, and pays those that the player claims.</summary>
internal sealed class ProfileCollects(Backend backend, Catalogue catalogue, Inventory inventory) : IService
{
    private const string Path = "/v3/profiles/{profileId}/games/{gameId}";

    /// <summary>Rewards on a page. It must be enough to fill a client's list, because clients ask for the next page only after scrolling.</summary>
    private const int PageSize = 10;

    /// <summary>How many types of rewards a request may name. This is more than there are.</summary>
    private const int MostTypes = 200;
    /// <summary>
    /// Counted in characters and checked before the text is parsed: 4,000 pass, 4,001 are refused
    /// as malformedBody.
    /// </summary>
    private const int LongestCopy = 4_000;

    public string Id => "profilecollects";

    public void Map(Routes routes)
    {
        routes.Get(Path + "/collects", Access.Self, Groups);
        routes.Get(Path + "/collects/{groupId}/children", Access.Self, Children);
        routes.Put(Path + "/collects/claim", Access.Self, ClaimGroups);
        routes.Put(Path + "/collects/{groupId}/children/{childId}/claim", Access.Self, ClaimChild);
        routes.Get(Path + "/itemCollects", Access.Self, Items);
        routes.Put(Path + "/itemCollectTypes/{type}/itemCollects/{id}/claim", Access.Self, ClaimItem);
    }

    /// <summary>
    /// Page and the order of the groups depend on the falling numbers. The table holds no pompoms,
    /// so that amount stays 0 here.
    /// </summary>
    private static List<Collect> Waiting(Call call) => call.Db.All(
        $"select type, fame, coins, diamonds, sender_id, content_id, sub_type, id, number from collects where profile_id = {call.ProfileId} order by number desc",
        row => new Collect(row.GetString(0), new Amounts(row.GetInt64(1), row.GetInt64(2), row.GetInt64(3)), row.TextOrNull(4), row.TextOrNull(5), row.TextOrNull(6))
        {
            // Replaces the new id that Collect makes for itself; without this, claims could not
            // match or delete the stored row.
            Id = row.GetString(7),
            Number = row.GetInt64(8),
        });

    /// <summary>
    /// A page of a list. The token for the next page names the last entry, so that nothing is left out if rewards are claimed in between.
    /// </summary>
    private static (List<T> Entries, string Token) Page<T>(Call call, IEnumerable<T> all, Func<T, long> numberOf, int size = PageSize)
    {
        // A missing or unreadable token starts at the newest entry.
        var before = long.TryParse(call.Query("paginationToken"), CultureInfo.InvariantCulture, out var number) ? number : long.MaxValue;
        var rest = all.Where(entry => numberOf(entry) < before).ToList();
        // With numbers 12 to 1 and size 10, the first page holds 12 to 3 with token "3", and the
        // next holds 2 and 1 with an empty token. Exactly 10 remaining entries also end the list.
        return rest.Count > size ? (rest[..size], numberOf(rest[size - 1]).ToString(CultureInfo.InvariantCulture)) : (rest, "");
    }

    private static Amounts Sum(IEnumerable<Collect> collects) => collects.Aggregate(default(Amounts), (sum, collect) => sum + collect.Amounts);

    /// <summary>
    /// Count and sums cover the whole group, while childCollects holds one page of it. The token
    /// comes from the query, so it applies alike to all groups in a reply.
    /// </summary>
    private static JObject Write(Call call, string type, List<Collect> group, int pageSize = PageSize)
    {
        var (children, token) = Page(call, group, collect => collect.Number, pageSize);
        var sum = Sum(group);
        return new JObject
        {
            ["collectType"] = type,
            ["childGroupId"] = type,
            ["count"] = group.Count,
            ["xpReward"] = sum.Fame,
            ["currencyRewards"] = sum.CurrencyList(),
            ["childCollects"] = new JArray(children.Select(child => child.ToJson())),
            ["paginationToken"] = token,
        };
    }

    private Reply Groups(Call call)
    {
        // Comes before the reading, so that whatever it stores for the player is already in this
        // reply.
        backend.Arrivals.NoteNewDay(call, call.ProfileId);
        // Grouping keeps the order of first appearance, so the type with the newest reward comes
        // first.
        return Reply.Json(new JArray(Waiting(call).GroupBy(collect => collect.Type).Select(group => Write(call, group.Key, [.. group]))));
    }

    /// <summary>
    /// A type with nothing waiting gives a count of 0 and an empty list, not a refusal.
    /// </summary>
    private static Reply Children(Call call) =>
        Reply.Json(Write(call, call.Route("groupId"), Waiting(call).FindAll(collect => collect.Type == call.Route("groupId"))));

    /// <summary>Reads the colours that the player has chosen for an item. They are sent as JSON in a string.</summary>
    private static JObject? OwnCopyIn(Call call) =>
        call.Json<JObject>()["itemMetadata"] is not JValue { Value: string { Length: > 0 } text } ? null
        : text.Length <= LongestCopy ? SentJson.Read(text) as JObject ?? throw Refusal.BadRequest("malformedBody")
        : throw Refusal.BadRequest("malformedBody");

    private Reply ClaimGroups(Call call)
    {
        var types = call.Json<JObject>()["collectTypes"].AsNames(MostTypes);
        var claimed = Pay(call, collect => types.Contains(collect.Type));
        // Clients get all that was paid in one reply, hence no limit on the page size.
        return Reply.Json(new JArray(claimed.GroupBy(collect => collect.Type).Select(group => Write(call, group.Key, [.. group], int.MaxValue))));
    }

    /// <summary>
    /// Index 0 exists because Pay throws when nothing matches.
    /// </summary>
    private Reply ClaimChild(Call call) =>
        Reply.Json(Pay(call, collect => collect.Type == call.Route("groupId") && collect.Id == call.Route("childId"))[0].ToJson());

    /// <summary>
    /// Types without waiting rewards are ignored if something else matches. A repeated claim finds
    /// its rows gone and is refused.
    /// </summary>
    private List<Collect> Pay(Call call, Predicate<Collect> isClaimed)
    {
        var claimed = Waiting(call).FindAll(isClaimed);
        if (claimed.Count == 0)
            throw Refusal.NotFound("collectNotFound");

        claimed.ForEach(collect => call.Db.Execute($"delete from collects where id = {collect.Id}"));
        // One credit for the sum, so 30 and 20 fame raise the level once by 50. Credit sends
        // balance and level notices, but none naming a reward; coins for new levels come on top
        // and are not in the reply.
        backend.Grants.Credit(call, call.ProfileId, Sum(claimed));
        return claimed;
    }

    /// <summary>Lists the items that a player can collect. Items that are no longer in the catalogue are kept but not listed.</summary>
    private Reply Items(Call call)
    {
        backend.Arrivals.NoteNewDay(call, call.ProfileId);
        var all = call.Db.All(
            $"select number, id, type, item_id, sub_type from item_collects where profile_id = {call.ProfileId} order by number desc",
            row => (Number: row.GetInt64(0), Id: row.GetString(1), Type: row.GetString(2), ItemId: row.GetString(3), SubType: row.TextOrNull(4)));
        // Unlisted items are dropped before paging, so they take no places on a page.
        var (items, token) = Page(call, all.Where(entry => catalogue.Item(entry.ItemId) is not null), entry => entry.Number);
        return Reply.Json(new JObject
        {
            ["itemCollects"] = new JArray(items.Select(entry =>
                new JObject { ["guid"] = entry.Id, ["itemTemplateLookupId"] = entry.ItemId, ["collectType"] = entry.Type, ["subType"] = entry.SubType })),
            ["paginationToken"] = token,
        });
    }

    private Reply ClaimItem(Call call)
    {
        var id = call.Route("id");
        // Deleting and reading in one statement yields the item id only if this player still had
        // that reward under that type.
        var itemId = call.Db.Text($"delete from item_collects where profile_id = {call.ProfileId} and type = {call.Route("type")} and id = {id} returning item_id");
        var item = catalogue.Item(itemId ?? "") ?? throw Refusal.NotFound("collectNotFound");
        var entry = inventory.Add(call.Db, call.ProfileId, item, OwnCopyIn(call), backend.Clock.Now);
        return Reply.Json(new JObject
        {
            ["guid"] = id,
            ["itemTemplateLookupId"] = item.Id,
            ["inventoryItemId"] = entry.Id,
            ["additionalData"] = entry.AdditionalData.ToString(Formatting.None),
            ["tagIds"] = new JArray(item.Tags.Select(tag => tag.Id)),
        });
    }
}
