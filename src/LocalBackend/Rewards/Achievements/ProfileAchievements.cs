/*
 * Reads and marks rows of the achievements table but adds none, so a player without rows gets an
 * empty list.
 */
using LocalBackend.Core;
using LocalBackend.Net;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Rewards;

/// <summary>Lists the achievements of players, and remembers which of them a player has seen.</summary>
internal sealed class ProfileAchievements : IService
{
    private const string Path = "/v1/profiles/{profileId}/entities/{gameId}/achievements";

    public string Id => "profileachievements";

    public void Map(Routes routes)
    {
        routes.Get(Path, Access.Player, List);
        routes.Put(Path + "/{id}", Access.Self, MarkSeen);
    }

    private static Reply List(Call call) => Reply.Json(new JObject
    {
        ["achievements"] = new JArray(call.Db.All(
            $"select id, achieved, seen from achievements where profile_id = {call.ProfileId} order by achieved, id",
            row => new JObject { ["achievementId"] = row.GetString(0), ["achievedOn"] = row.Time(1).UtcDateTime, ["seen"] = row.GetBoolean(2) })),
    });

    private static Reply MarkSeen(Call call)
    {
        // Only a JSON boolean passes: a missing entry, null or the text "true" is refused, so the
        // cast below cannot fail.
        if (call.Json<JObject>()["seen"] is not JValue { Type: JTokenType.Boolean } seen)
            throw Refusal.BadRequest("seenMissing");

        // The number of matched rows tells whether the player has this achievement. Repeating the
        // same value still matches and succeeds, and false takes the mark back.
        var changed = call.Db.Execute($"update achievements set seen = {(bool)seen} where profile_id = {call.ProfileId} and id = {call.Route("id")}");
        return changed > 0 ? Reply.Empty() : throw Refusal.NotFound("achievementNotFound");
    }
}
