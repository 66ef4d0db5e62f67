/*
 * Tells a player's client one fixed trust level, the same for each game, and repeats the call's
 * game id beside it.
 */
using LocalBackend.Http;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Services;

internal sealed class ProfileModerationText : IService
{
    private const int TrustedFromLevel = 5;

    public string Id => "profilemoderationtext";

    public void Map(Routes routes) => routes.Get("/v1/games/{gameId}/configuration/trust-level", Access.Player, call =>
        Reply.Json(new JObject { ["level"] = TrustedFromLevel, ["gameId"] = call.GameId }));
}
