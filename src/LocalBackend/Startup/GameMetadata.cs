/*
 * Answers anyone who asks for the games with a JSON array of one entry, whose id comes from the
 * settings.
 */
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Startup;

internal sealed class GameMetadata(Backend backend) : IService
{
    public string Id => "gamemetadata";

    public void Map(Routes routes) => routes.Get("/v1/games", Access.Anyone, _ => Reply.Json(new JArray(new JObject
    {
        ["id"] = backend.Settings.GameId,
        ["name"] = "VYX2",
        ["state"] = "Live",
        ["abbreviation"] = "VYX2",
    })));
}
