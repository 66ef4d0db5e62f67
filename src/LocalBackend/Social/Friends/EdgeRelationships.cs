using LocalBackend.Account;
using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Other players: their profiles, and how they stand to the one who asks.</summary>
internal sealed class EdgeRelationships(Backend backend) : IService
{
    private const int MostProfiles = 200;

    public string Id => "edgerelationships";

    public void Map(Routes routes) => routes.GraphQl(new Operations()
        .Add("GetProfiles", Access.Player, call => Several(call, WithMembership))
        .Add("GetAvatarSnapshots", Access.Player, call => Several(call, WithAvatar))
        .Add("GetProfileSearch", Access.Player, Search)
        .Add("GetAllRelationships", Access.Player, Relationships)
        .Add("GetUnreadRelationshipCount", Access.Player, call => Connections(call, "requestsIn"))
        .Add("GetLabelCount", Access.Player, call => Connections(call, "labelRequestsIn"))
        .Add("GetAllCount", Access.Player, call => Connections(call, "labelRequestsIn", "requestsIn")));

    private static JObject Several(GraphQlCall call, Func<Transaction, Profile, JObject> write)
    {
        var ids = (call.Variables["profileIds"] as JArray ?? throw Refusal.BadRequest("profileIdsMissing")).Select(id => id.ToString()).ToArray();
        if (ids.Length > MostProfiles)
            throw Refusal.BadRequest("tooManyProfiles");
        return new JObject { ["profiles"] = new JArray(Profiles.Known(call.Http.Db, ids).Select(profile => write(call.Http.Db, profile))) };
    }

    private JObject Search(GraphQlCall call)
    {
        var size = Math.Clamp(call.Number("pageSize"), 1, MostProfiles);
        var found = Profiles.StartingWith(call.Http.Db, call.Text("region"), call.Text("startsWith"));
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

    /// <summary>Two different queries have this name; the one with a filter asks for friends with one label, which nobody can have yet.</summary>
    private static JObject Relationships(GraphQlCall call) => call.Query.Contains("$filter", StringComparison.Ordinal)
        ? new JObject { ["relationships"] = Nodes([]), ["labelRequestsIn"] = Nodes([]), ["labelRequestsOut"] = Nodes([]) }
        : Connections(call, "relationships", "requestsIn", "requestsOut", "blocked", "blockedBy", "labelRequestsIn", "labelRequestsOut");

    /// <summary>The lists of those who stand to the sender in the ways that are named.</summary>
    private static JObject Connections(GraphQlCall call, params string[] names)
    {
        var (db, own) = (call.Http.Db, call.Http.Player.ProfileId);
        return new JObject(names.Select(name => new JProperty(name, Nodes(name switch
        {
            "relationships" => Friendships.FriendsOf(db, own),
            "requestsIn" => Friendships.RequestsTo(db, own),
            "requestsOut" => Friendships.RequestsFrom(db, own),
            "blocked" => Friendships.BlockedBy(db, own),
            "blockedBy" => Friendships.BlockersOf(db, own),
            _ => [],
        }))));
    }

    private static JObject Nodes(List<string> profileIds) => new()
    {
        ["totalCount"] = profileIds.Count,
        ["nodes"] = new JArray(profileIds.Select(id => new JObject { ["profileId"] = id, ["labels"] = new JArray() })),
    };

    private JObject WithAvatar(Transaction db, Profile profile) =>
        new() { ["id"] = profile.Id, ["avatar"] = Avatars.Of(db, profile.Id, backend.Settings.GameId) };

    private JObject WithMembership(Transaction db, Profile profile)
    {
        var json = WithAvatar(db, profile);
        json["name"] = profile.Name;
        json["culture"] = profile.Culture;
        json["membership"] = Memberships.Expiry(db, profile.Id) is { } expiry ? new JObject { ["lastTierExpiry"] = expiry.UtcDateTime } : null;
        return json;
    }
}
