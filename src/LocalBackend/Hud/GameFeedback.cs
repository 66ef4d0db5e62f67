using LocalBackend.Net;
using LocalBackend.Rewards;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Hud;

/// <summary>
/// Stores messages from players to the makers of the game. Equal messages are stored only once, because clients may repeat a request.
/// </summary>
internal sealed class GameFeedback(Backend backend) : IService
{
    private const int LongestMessage = 280;
    private const int LongestDetail = 200;
    private const int MostDetails = 20;
    private const int MostInADay = 20;
    private const string Counted = "feedback";

    public string Id => "gamefeedback";

    public void Map(Routes routes) => routes.Post("/v1/games/{gameId}/profiles/{profileId}/feedback/{form}", Access.Self, Keep);

    private Reply Keep(Call call)
    {
        if (call.Json<JObject>()["data"] is not JObject data || data["message"] is not JValue { Value: string { Length: > 0 and <= LongestMessage } message })
            throw Refusal.BadRequest("invalidMessage");

        if (!IsKept(call, message))
        {
            if (!backend.Clock.Today.Take(call.Db, call.ProfileId, Counted, MostInADay))
                throw new Refusal(429, "dailyLimitReached");
            call.Db.Execute($"insert into feedback values ({call.ProfileId}, {message}, {Details(data).ToString(Formatting.None)})");
        }

        return Reply.Empty();
    }

    private static bool IsKept(Call call, string message) =>
        call.Db.Number($"select count(*) from feedback where profile_id = {call.ProfileId} and message = {message}") > 0;

    /// <summary>Limits what a client says about machine and account to a few short texts.</summary>
    private static JObject Details(JObject data) => new(data.Properties()
        .Where(detail => detail.Name.Length <= LongestDetail && detail.Value is JValue && (detail.Name == "message" || detail.Value.AsText()!.Length <= LongestDetail))
        .Take(MostDetails));
}
