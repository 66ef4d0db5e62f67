/*
 * Serves fame and levels over HTTP: the table of requirements, one player's standing, and the
 * standings of several players at once. Levels computes the figures, and both profile routes wrap
 * them through Write.
 */
using LocalBackend.Account;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

internal sealed class Experience(Levels levels) : IService
{
    private const int MostProfiles = 200;

    public string Id => "experience";

    public void Map(Routes routes)
    {
        routes.Get("/v1/games/{gameId}/levels", Access.Player, _ => Reply.Json(levels.ToJson()));
        routes.Get("/v1/profiles/{profileId}/games/{gameId}/experience", Access.Player, call =>
            Reply.Json(Write(call, Profiles.Get(call.Db, call.ProfileId))));
        routes.Post("/v1/experience/batch", Access.Player, Several);
    }

    private Reply Several(Call call)
    {
        // Entries that are not objects and null ids drop out before the cap, so they use up none
        // of the 200 places. Ids beyond it are left out without an error.
        var ids = call.Json<JArray>().OfType<JObject>().Select(entry => entry["profileId"].AsText()).OfType<string>().Take(MostProfiles);
        return Reply.Json(new JArray(Profiles.Known(call.Db, ids).Select(profile => Write(call, profile))));
    }

    private JObject Write(Call call, Profile profile) => new() { ["experience"] = levels.ExperienceOf(call.Db, profile.Id) };
}
