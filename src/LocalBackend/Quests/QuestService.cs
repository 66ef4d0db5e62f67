using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Quests;

internal sealed class QuestService(Backend backend) : IService
{
    public string Id => "quests";

    public void Map(Routes routes)
    {
        routes.Get("/v2/metadata/seasonalquests/{gameId}", Access.Player, _ => Reply.Json(
            backend.Content.Json("seed/seasonal-events.json", new JObject { ["base"] = new JArray(), ["conversationsPages"] = new JArray() })));

        // There are no quests yet, and so nobody has got anywhere in one.
        routes.Get("/v2/profiles/{profileId}/games/{gameId}/definitions", Access.Self, _ => Reply.Json(new JObject { ["questDefinitions"] = new JArray() }));
        routes.Get("/v2/profiles/{profileId}/games/{gameId}/quests", Access.Self, _ => Reply.Json(new JObject { ["quests"] = new JArray() }));
    }
}
