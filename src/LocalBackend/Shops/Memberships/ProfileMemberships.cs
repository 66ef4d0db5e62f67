/*
 * Reports stored membership expiries through Summary, for one player or several.
 */
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Shops;

/// <summary>Tells clients until when players are VIPs.</summary>
internal sealed class ProfileMemberships : IService
{
    public string Id => "profilememberships";

    public void Map(Routes routes)
    {
        routes.Get("/v1/profiles/{profileId}/memberships/summary", Access.Player, call =>
            Reply.Json(Summary(call.Db, call.ProfileId) ?? throw Refusal.NotFound("membershipNotFound")));
        // Players without an expiry are left out here, whereas the route for one player answers
        // with a refusal.
        routes.Get("/v1/memberships/summary/profiles/{ids}", Access.Player, call =>
            Reply.Json(new JArray(call.RouteIds("ids").Select(id => Summary(call.Db, id)).OfType<JObject>())));
    }

    /// <summary>
    /// The expiry is not compared with the present time, so a membership that has ended is still
    /// reported.
    /// </summary>
    private static JObject? Summary(Transaction db, string profileId) => Memberships.Expiry(db, profileId) is { } expiry
        ? new JObject { ["profileId"] = profileId, ["lastTierExpiry"] = expiry.UtcDateTime }
        : null;
}
