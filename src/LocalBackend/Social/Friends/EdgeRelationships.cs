/*
 * Answers GraphQL queries about other players. Profile queries write each profile through
 * WithAvatar, or through WithMembership, which adds to it. Relationship queries are put together
 * by Connections, which turns each requested name into a list seen from the signed-in player.
 * Label requests can also be read page by page, then with the sender's or receiver's profile and
 * level. Nodes gives lists their common shape of a count and the entries.
 */
using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Rewards;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Tells players about others: their profiles, and whether they are friends, blocked and so on.</summary>
internal sealed class EdgeRelationships(Backend backend, Levels levels) : IService
{
    private const int MostProfiles = 200;
    /// <summary>
    /// Limit for the region and the start of the name together, not for each.
    /// </summary>
    private const int LongestStart = 200;

    public string Id => "edgerelationships";

    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings)
        .Add("GetProfiles", Access.Player, call => Several(call, WithMembership))
        .Add("GetAvatarSnapshots", Access.Player, call => Several(call, WithAvatar))
        .Add("GetProfileSearch", Access.Player, Search)
        .Add("GetAllRelationships", Access.Player, Relationships)
        .Add("GetUnreadRelationshipCount", Access.Player, call => Connections(call, "requestsIn"))
        .Add("GetLabelCount", Access.Player, call => Connections(call, "labelRequestsIn"))
        .Add("GetAllCount", Access.Player, call => Connections(call, "labelRequestsIn", "requestsIn"))
        .Add("GetRequestLabelIn", Access.Player, call => PageOfRequests(call, "labelRequestsIn", FriendLabels.RequestsTo))
        .Add("GetRequestLabelOut", Access.Player, call => PageOfRequests(call, "labelRequestsOut", FriendLabels.RequestsFrom)));

    /// <summary>
    /// The answer has only the profiles that Profiles.Known returns, so clients must match them by
    /// id and not by position.
    /// </summary>
    private static JObject Several(GraphQlCall call, Func<Transaction, Profile, JObject> write)
    {
        var ids = call.Variables["profileIds"].AsNames(MostProfiles);
        return new JObject { ["profiles"] = new JArray(Profiles.Known(call.Http.Db, ids).Select(profile => write(call.Http.Db, profile))) };
    }

    private JObject Search(GraphQlCall call)
    {
        var size = Math.Clamp(call.Number("pageSize"), 1, MostProfiles);
        var (region, start) = (call.Text("region"), call.Text("startsWith"));
        if (region.Length + start.Length > LongestStart)
            throw Refusal.BadRequest("nameTooLong");

        // The matches are fetched before the page is cut, because totalCount tells how many there
        // are on all pages.
        var found = Profiles.StartingWith(call.Http.Db, region, start);
        // Pages count from 1: page 3 of size 50 skips 100 matches. Avatars are read only for the
        // page.
        var page = found.Skip((Math.Clamp(call.Number("currentPage"), 1, 10_000) - 1) * size).Take(size);
        return new JObject
        {
            ["findProfiles"] = new JObject
            {
                ["totalCount"] = found.Count,
                ["nodes"] = new JArray(page.Select(profile => WithAvatar(call.Http.Db, profile))),
            },
        };
    }

    /// <summary>Answers two different queries of the same name. The one with a filter asks for a page of the friends with one label.</summary>
    private static JObject Relationships(GraphQlCall call)
    {
        if (call.TextOrNull("filter") is not { } filter)
            return Connections(call, "relationships", "requestsIn", "requestsOut", "blocked", "blockedBy", "labelRequestsIn", "labelRequestsOut");

        // The label is what follows the last colon, so "label:close" gives "close"; a filter
        // without a colon is the label itself.
        var (label, answer) = (filter.Split(':')[^1], Connections(call, "labelRequestsIn", "labelRequestsOut"));
        answer["relationships"] = Nodes(PageOf(call, Friends(call).Where(friend => friend["labels"]!.Values<string>().Contains(label))));
        return answer;
    }

    /// <summary>Lists of other players, one for each of these names, such as the sender's friends or blocked players.</summary>
    private static JObject Connections(GraphQlCall call, params string[] names)
    {
        // The names are both the keys of the answer and the choice of query. The last arm takes
        // whatever is not listed above it, so a new name needs an arm of its own or it would
        // return outgoing label requests.
        var (db, own) = (call.Http.Db, call.Http.Player.ProfileId);
        return new JObject(names.Select(name => new JProperty(name, Nodes(name switch
        {
            "relationships" => Friends(call),
            "requestsIn" => Friendships.RequestsTo(db, own).Select(Node),
            "requestsOut" => Friendships.RequestsFrom(db, own).Select(Node),
            "blocked" => Friendships.BlockedBy(db, own).Select(Node),
            "blockedBy" => Friendships.BlockersOf(db, own).Select(Node),
            "labelRequestsIn" => FriendLabels.RequestsTo(db, own).Select(request => Node(request, own)),
            _ => FriendLabels.RequestsFrom(db, own).Select(request => Node(request, own)),
        }))));
    }

    private static IEnumerable<JObject> Friends(GraphQlCall call)
    {
        var (db, own) = (call.Http.Db, call.Http.Player.ProfileId);
        // Labels that are still only requested are left out. The lookup is keyed by the other
        // player and gives an empty sequence for a friend without labels, who therefore gets an
        // empty array.
        var labels = FriendLabels.Of(db, own).Where(label => label.IsAgreed).ToLookup(label => label.OtherThan(own), label => label.Label);
        return Friendships.FriendsOf(db, own).Select(id => new JObject { ["profileId"] = id, ["labels"] = new JArray(labels[id]) });
    }

    private JObject PageOfRequests(GraphQlCall call, string name, Func<Transaction, string, List<FriendLabel>> requests)
    {
        var (db, own) = (call.Http.Db, call.Http.Player.ProfileId);
        var nodes = new List<JObject>();
        // The page is cut before profiles and levels are read, so at most 200 requests cause these
        // further queries.
        foreach (var request in PageOf(call, requests(db, own)))
        {
            var node = Node(request, own);
            node["profile"] = WithMembership(db, Profiles.Get(db, request.OtherThan(own)));
            node["profile"]!["level"] = levels.LevelOf(db, request.OtherThan(own));
            nodes.Add(node);
        }

        return new JObject { [name] = Nodes(nodes) };
    }

    private static IEnumerable<T> PageOf<T>(GraphQlCall call, IEnumerable<T> all)
    {
        // Both variables are optional here: without them the first 200 entries are returned. A
        // size of 0 becomes 1.
        var size = Math.Clamp(call.Variables["pageSize"] is null ? MostProfiles : call.Number("pageSize"), 1, MostProfiles);
        // The upper limit also keeps the product within an int: 9,999 * 200 is 1,999,800.
        return all.Skip((Math.Clamp(call.Variables["page"] is null ? 1 : call.Number("page"), 1, 10_000) - 1) * size).Take(size);
    }

    private static JObject Node(string profileId) => new() { ["profileId"] = profileId };

    /// <summary>
    /// Seen from the given player: profileId is the other side, whichever of the two sent the
    /// request.
    /// </summary>
    private static JObject Node(FriendLabel request, string own) => new()
    {
        ["id"] = request.Id,
        ["profileId"] = request.OtherThan(own),
        ["label"] = request.Label,
        ["state"] = "pending",
        ["created"] = request.Created.UtcDateTime,
    };

    private static JObject Nodes(IEnumerable<JObject> nodes)
    {
        // Copying the nodes first runs a lazy sequence once, so the count and the list agree.
        var all = new JArray(nodes);
        return new JObject { ["totalCount"] = all.Count, ["nodes"] = all };
    }

    private JObject WithAvatar(Transaction db, Profile profile) =>
        new() { ["id"] = profile.Id, ["avatar"] = Avatars.Of(db, profile.Id, backend.Settings.GameId) };

    private JObject WithMembership(Transaction db, Profile profile)
    {
        var json = WithAvatar(db, profile);
        json["name"] = profile.Name;
        json["culture"] = profile.Culture;
        // A player without an expiry still gets the property, with the value null.
        json["membership"] = Memberships.Expiry(db, profile.Id) is { } expiry ? new JObject { ["lastTierExpiry"] = expiry.UtcDateTime } : null;
        return json;
    }
}
