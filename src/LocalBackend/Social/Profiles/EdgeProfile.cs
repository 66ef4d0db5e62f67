/*
 * Serves the GetProfile query with the player's name, avatar, balance and membership, all read
 * through the request's own database handle.
 */
using LocalBackend.Account;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Shops;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Social;

/// <summary>Answers a single request with everything that a client needs to know about its player after signing in.</summary>
internal sealed class EdgeProfile(Backend backend) : IService
{
    public string Id => "edgeprofile";

    public void Map(Routes routes) => routes.GraphQl(new Operations(backend.Settings).Add("GetProfile", Access.Player, GetProfile));

    private JObject GetProfile(GraphQlCall call)
    {
        var db = call.Http.Db;
        var profile = Profiles.Get(db, call.Text("profileId"));
        // The requested profile is looked up first and then compared with the signed-in player, so
        // the id of another existing profile gives 403.
        if (profile.Id != call.Http.Player.ProfileId)
            throw new Refusal(403, "forbidden");

        // Stays an empty object if there is no expiry, so the field itself is there in either
        // case.
        var memberships = new JObject();
        if (Memberships.Expiry(db, profile.Id) is { } expiry)
            memberships["lastTierExpiry"] = expiry.UtcDateTime;

        return new JObject
        {
            ["profile"] = new JObject
            {
                ["name"] = profile.Name,
                ["avatar"] = Avatars.Of(db, profile.Id, backend.Settings.GameId),
                ["balance"] = backend.SeasonCurrency.Balance(db, profile.Id),
                ["memberships"] = memberships,
            },
        };
    }
}
