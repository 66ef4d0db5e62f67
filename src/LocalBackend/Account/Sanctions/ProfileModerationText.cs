/*
 * Tells a client the level from which WordFilter.TrustedFromLevel lets PlayerTexts relax the word
 * filter, with the game id sent back unchanged.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

internal sealed class ProfileModerationText : IService
{
    public string Id => "profilemoderationtext";

    public void Map(Routes routes) => routes.Get("/v1/games/{gameId}/configuration/trust-level", Access.Player, call =>
        Reply.Json(new JObject { ["level"] = WordFilter.TrustedFromLevel, ["gameId"] = call.GameId }));
}
