using LocalBackend.Net;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Hud;

/// <summary>Keeps what players write to the makers of the game. The same words are kept once, however often a client repeats its call.</summary>
internal sealed class GameFeedback : IService
{
    private const int LongestMessage = 280;

    public string Id => "gamefeedback";

    public void Map(Routes routes) => routes.Post("/v1/games/{gameId}/profiles/{profileId}/feedback/{form}", Access.Self, Keep);

    private static Reply Keep(Call call)
    {
        if (call.Json<JObject>()["data"] is not JObject data || data["message"] is not JValue { Value: string { Length: > 0 and <= LongestMessage } message })
            throw Refusal.BadRequest("invalidMessage");

        call.Db.Execute($"insert or replace into feedback values ({call.ProfileId}, {message}, {data.ToString(Formatting.None)})");
        return Reply.Empty();
    }
}
