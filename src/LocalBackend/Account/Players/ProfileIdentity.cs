/*
 * Maps four GET routes that only read from the call's database and answer in JSON. Both profile
 * routes shape each result through Write, which depends on who asks. Both name routes are open to
 * anyone and turn the culture in the query into a region before they ask the name rules.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Answers questions about players' identities, and about names that are still free.</summary>
internal sealed class ProfileIdentity(NameRules names) : IService
{
    private const int OfferedNames = 6;

    public string Id => "profileidentity";

    public void Map(Routes routes)
    {
        routes.Get("/v1/logins/{loginId}/profiles", Access.SelfEvenLocked, OfLogin);
        routes.Get("/v1/profiles/{ids}", Access.Player, ByIds);
        routes.Get("/v1/profiles/names/availability", Access.Anyone, Availability);
        routes.Get("/v1/profiles/names/suggestions", Access.Anyone, call =>
            Reply.Json(new JArray(names.Suggest(call.Db, Cultures.RegionOf(call.Query("culture"))))));
    }

    private static Reply OfLogin(Call call)
    {
        // Without a filter all profiles of the login are listed. With the login's region DE,
        // "region:DE" gives the same, and any other filter an empty page.
        var isWanted = call.Query("filter") is not { } filter || filter == $"region:{Logins.Find(call.Db, call.Player.LoginId)!.Region}";
        return call.Page(isWanted ? Profiles.OfLogin(call.Db, call.Player.LoginId) : [], profile => Write(call, profile));
    }

    /// <summary>
    /// Unknown and repeated ids are dropped, so the answer can be shorter than the request.
    /// </summary>
    private static Reply ByIds(Call call) =>
        Reply.Json(new JArray(Profiles.Known(call.Db, call.RouteIds("ids")).Select(profile => Write(call, profile))));

    private Reply Availability(Call call)
    {
        var region = Cultures.RegionOf(call.Query("culture"));
        var name = call.Query("name") ?? "";
        var isAllowed = names.Allows(name);
        // A name that is not allowed is never looked up and counts as unavailable, so it also
        // brings suggestions.
        var isAvailable = isAllowed && names.IsFree(call.Db, region, name);
        return Reply.Json(new JObject
        {
            ["isAllowed"] = isAllowed,
            ["isAvailable"] = isAvailable,
            ["nameSuggestions"] = new JArray(isAvailable ? [] : Enumerable.Range(0, OfferedNames).Select(_ => string.Concat(names.Suggest(call.Db, region)))),
        });
    }

    private static JObject Write(Call call, Profile profile)
    {
        var json = new JObject
        {
            ["id"] = profile.Id,
            ["name"] = profile.Name,
            ["culture"] = profile.Culture,
            ["created"] = profile.Created.UtcDateTime,
            ["latestStateChange"] = profile.Changed.UtcDateTime,
            ["latestLogins"] = Profiles.LatestLogins(call.Db, profile.Id),
        };
        // Only the owner sees the login id, which would link a player's profiles.
        if (profile.LoginId == call.Player.LoginId)
            json["login"] = profile.LoginId;
        return json;
    }
}
