/*
 * Answers GraphQL queries about profiles, avatars and relationships. Several looks up the profiles
 * asked for by id and leaves the shape of each to the function it is given; Search pages through
 * matches by name. WithAvatar builds the basic object, and WithMembership adds to it. The
 * relationship and count operations read nothing from the database: they fill the expected names
 * with empty lists from Nobody.
 */
using LocalBackend.Accounts;
using LocalBackend.Creations;
using LocalBackend.GraphQl;
using LocalBackend.Http;
using LocalBackend.Storage;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Services;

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
        .Add("GetUnreadRelationshipCount", Access.Player, _ => new JObject { ["requestsIn"] = Nobody() })
        .Add("GetLabelCount", Access.Player, _ => new JObject { ["labelRequestsIn"] = Nobody() })
        .Add("GetAllCount", Access.Player, _ => new JObject { ["labelRequestsIn"] = Nobody(), ["requestsIn"] = Nobody() }));

    private static JObject Several(GraphQlCall call, Func<Transaction, Profile, JObject> write)
    {
        // A missing list, or a value that is not an array, is refused here instead of counting as
        // an empty request.
        var ids = (call.Variables["profileIds"] as JArray ?? throw Refusal.BadRequest("profileIdsMissing")).Select(id => id.ToString()).ToArray();
        // The limit counts ids as sent, duplicates included: 200 pass, 201 are refused before the
        // database is asked.
        if (ids.Length > MostProfiles)
            throw Refusal.BadRequest("tooManyProfiles");
        return new JObject { ["profiles"] = new JArray(Profiles.Known(call.Http.Db, ids).Select(profile => write(call.Http.Db, profile))) };
    }

    private JObject Search(GraphQlCall call)
    {
        var size = Math.Clamp(call.Number("pageSize"), 1, MostProfiles);
        var found = Profiles.StartingWith(call.Http.Db, call.Text("region"), call.Text("startsWith"));
        // Pages count from 1, so page 3 with 20 per page skips 40; page 0 or less gives the first.
        // The upper bounds keep the product below two million, well within an int.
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

    /// <summary>Two different queries have this name; the one with a filter asks for one kind of friend only.</summary>
    private static JObject Relationships(GraphQlCall call)
    {
        // The text of the query decides, not the variables sent with it, so a query that declares
        // the filter but gives it no value still gets the three lists.
        string[] connections = call.Query.Contains("$filter", StringComparison.Ordinal)
            ? ["relationships", "labelRequestsIn", "labelRequestsOut"]
            : ["relationships", "requestsIn", "requestsOut", "blocked", "blockedBy", "labelRequestsIn", "labelRequestsOut"];
        return new JObject(connections.Select(name => new JProperty(name, Nobody())));
    }

    /// <summary>Nobody can make friends here yet, so every list of them is empty.</summary>
    private static JObject Nobody() => new() { ["totalCount"] = 0, ["nodes"] = new JArray() };

    private JObject WithAvatar(Transaction db, Profile profile) =>
        new() { ["id"] = profile.Id, ["avatar"] = Avatars.Of(db, profile.Id, backend.Settings.GameId) };

    private JObject WithMembership(Transaction db, Profile profile)
    {
        var json = WithAvatar(db, profile);
        json["name"] = profile.Name;
        json["culture"] = profile.Culture;
        // A date in the past is sent as it is; null means that no expiry is stored.
        json["membership"] = Memberships.Expiry(db, profile.Id) is { } expiry ? new JObject { ["lastTierExpiry"] = expiry.UtcDateTime } : null;
        return json;
    }
}
