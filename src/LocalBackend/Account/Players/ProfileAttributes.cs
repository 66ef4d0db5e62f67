using LocalBackend.Core;
using LocalBackend.Creations;
using LocalBackend.Net;
using LocalBackend.Social;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace LocalBackend.Account;

/// <summary>Stores a player's avatar, and settings that the game needs again on other devices.</summary>
internal sealed class ProfileAttributes(Backend backend) : IService
{
    private const string Path = "/v1/profiles/{profileId}/games/{gameId}/attributes";
    private const int MostValues = 40;

    /// <summary>Limit for all settings of a player together, as they are stored. The game writes ten short ones.</summary>
    private const int MostLetters = 10_000;

    /// <summary>The settings that other players' games read. The rest would tell them, for example, in which room somebody is.</summary>
    private static readonly string[] Shown = ["Gender", "DefaultMyHome", "WAYD", "ProfilePopupCustomization"];

    public string Id => "profileattributes";

    public void Map(Routes routes)
    {
        routes.Get(Path, Access.Player, call => Reply.Json(Find(call) ?? throw Refusal.NotFound("attributesNotFound")));
        routes.Post(Path, Access.Self, call => Save(call, Find(call)));
        routes.Put(Path, Access.Self, call => Save(call, Find(call) ?? throw Refusal.NotFound("attributesNotFound")));
    }

    private Reply Save(Call call, JObject? former)
    {
        var sent = call.Json(backend.Settings, "avatarId", "additionalData");
        var avatarId = sent["avatarId"].AsText() is { Length: > 0 } id ? id : (string?)former?["avatarId"];
        if (avatarId is null || CreationStore.Find(call.Db, avatarId) is not { Type: CreationStore.Avatar } avatar || avatar.Owner != call.ProfileId)
            throw new Refusal(422, "avatarNotFound");

        var additionalData = Merge(former?["additionalData"] as JObject ?? [], Call.Optional(sent["additionalData"]), sent["changed"]);
        var stored = additionalData.ToString(Formatting.None);
        if (stored.Length > MostLetters || !additionalData.Properties().All(IsText))
            throw Refusal.BadRequest("malformedAttributes");

        call.Db.Execute($"""
            insert or replace into attributes (profile_id, game_id, avatar_id, additional_data)
            values ({call.ProfileId}, {call.GameId}, {avatarId}, {stored})
            """);
        if (avatarId != (string?)former?["avatarId"])
            call.ShowNewLook(avatarId);
        if (additionalData["ProfilePopupCustomization"] is JValue { Value: string { Length: > 0 } })
            backend.Grants.EarnOnce(call, call.ProfileId, "FirstTimeUpdatedProfilePopupAchievement");
        return Reply.Json(Find(call)!);
    }

    /// <summary>
    /// Applies only the values that this client has changed, because the player's other machine may have saved in the meantime. If the client does
    /// not say which ones have changed, all are replaced.
    /// </summary>
    private static JObject Merge(JObject former, JObject? sent, JToken? changed)
    {
        if (sent is null || changed is null)
            return sent ?? former;

        foreach (var key in changed.AsNames(MostValues))
        {
            former.Remove(key);
            if (sent[key] is { } value)
                former[key] = value;
        }

        return former;
    }

    private static JObject? Find(Call call) => call.Db.First(
        $"select avatar_id, additional_data from attributes where profile_id = {call.ProfileId} and game_id = {call.GameId}",
        row => new JObject
        {
            ["profileId"] = call.ProfileId,
            ["avatarId"] = row.GetString(0),
            ["additionalData"] = new JObject(StoredJson.Read(row.GetString(1)).Properties().Where(value => IsText(value) && (call.ProfileId == call.Player.ProfileId || Shown.Contains(value.Name)))),
        });

    /// <summary>Accepts only texts, which is what the game stores. Other players' games read them, too, and might fail on nested values.</summary>
    private static bool IsText(JProperty value) => value.Value is JValue { Type: not JTokenType.Undefined };
}
